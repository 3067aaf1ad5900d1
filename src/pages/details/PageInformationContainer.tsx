/*
 * Shows the facts about a page above a map of where it was taken. The listed page supplies name,
 * owner and upload time; the fetched resource supplies size, place and capture time. One flag
 * decides whether the facts are shown, and the map takes the room they leave.
 */
import {useState} from 'react';
import {LayoutAnimation, ScrollView, StyleSheet, View} from 'react-native';
import type {SessionPage} from '@/core/records/page';
import Text from '@/ui/components/display/Text';
import type {Resource} from '@/ui/components/errors';
import {palette} from '@/ui/theme/palette';
import {getPageName} from '../getPageName';
import {PageMap} from './PageMap';
import type {PageAssets} from './pageAssetsMapper';
import {toCaptureTime, toUploadTime} from './pageTimes';

type PageInformationContainerProps = {resource: Resource<PageAssets>; selectedPage: SessionPage};

const UNKNOWN_PLACE = 'Metadata is not available';

const animation = LayoutAnimation.create(
  400,
  LayoutAnimation.Types.easeInEaseOut,
  LayoutAnimation.Properties.opacity,
);

/** Who made a page, when and where. The map can have the whole screen. */
export const PageInformationContainer = ({
  resource,
  selectedPage,
}: PageInformationContainerProps) => {
  // Needs the Suspense and ErrorBoundary that InfoPageContainer puts around this component, for
  // the time when there is no result yet or the request has failed.
  const {width, height, coords, originalCreatedOn} = resource.read();
  const [isPanelShown, setIsPanelShown] = useState(true);
  // The animation applies to the next change of layout, so it is set before the state. Only the
  // map is given this function: without coords the facts cannot be hidden, and the screen never
  // ends up empty.
  const togglePanel = () => {
    LayoutAnimation.configureNext(animation);
    setIsPanelShown(!isPanelShown);
  };
  // The names serve as React keys below, so no two may be alike.
  const lines = [
    ['Owner', selectedPage.owner.name],
    ['Capture Time', toCaptureTime(originalCreatedOn)],
    ['Upload Time', toUploadTime(selectedPage.createdOn)],
    ['Dimensions', width ? `${width}x${height}` : '1000 x 750'],
    ['Latitude', coords?.latitude ?? UNKNOWN_PLACE],
    ['Longtitude', coords?.longitude ?? UNKNOWN_PLACE],
  ];
  return (
    <View style={styles.screen}>
      {isPanelShown && (
        <ScrollView style={styles.panel} contentContainerStyle={styles.lines}>
          <Text heading={3}>{getPageName(selectedPage)}</Text>
          {lines.map(([name, value]) => (
            <Text key={name}>{`${name}: ${value}`}</Text>
          ))}
        </ScrollView>
      )}
      {coords && (
        <PageMap
          name={getPageName(selectedPage)}
          place={coords}
          isPanelShown={isPanelShown}
          togglePanel={togglePanel}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  // Large letters on a small phone leave the map its buttons, and scroll.
  panel: {
    flexGrow: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  lines: {gap: 6, padding: 16},
});
