import {ScrollView, StyleSheet, View} from 'react-native';
import type {SessionPage} from '@/core/records/page';
import {OutlineButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import type {Resource} from '@/ui/components/errors';
import {useOpenExternalMaps} from '@/ui/components/mapControls';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import type {PageAssets} from './pageAssetsMapper';
import {toCaptureTime, toUploadTime} from './pageTimes';

type PageInformationContainerProps = {resource: Resource<PageAssets>; selectedPage: SessionPage};

const UNKNOWN_PLACE = 'Metadata is not available';

export const PageInformationContainer = ({
  resource,
  selectedPage,
}: PageInformationContainerProps) => {
  const {width, height, coords, originalCreatedOn} = resource.read();
  const openExternalMaps = useOpenExternalMaps();
  const lines = [
    ['Owner', selectedPage.owner.name],
    ['Capture Time', originalCreatedOn ? toCaptureTime(originalCreatedOn) : 'Not Available'],
    ['Upload Time', toUploadTime(selectedPage.createdOn)],
    ['Dimensions', width ? `${width}x${height}` : '1000 x 750'],
    ['Latitude', coords?.latitude ?? UNKNOWN_PLACE],
    ['Longtitude', coords?.longitude ?? UNKNOWN_PLACE],
  ];
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text heading={3}>{getPageName(selectedPage)}</Text>
      <View style={styles.lines}>
        {lines.map(([name, value]) => (
          <Text key={name}>{`${name}: ${value}`}</Text>
        ))}
      </View>
      {coords && <OutlineButton title="Open in maps" onPress={() => openExternalMaps({coords})} />}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: {padding: 16, gap: 12},
  lines: {
    gap: 8,
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
});
