import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {FormControl, FormControlInfo} from '@/core/records/form';
import {videoTypes} from '@/core/records/mediaTypes';
import {type OpenedPage, PageType} from '@/pages/viewer/openedPage';
import Text from '@/ui/components/display/Text';
import {withErrorBoundary} from '@/ui/components/errors';
import {SessionHeader} from '@/ui/components/headers';
import {HyperlinkText} from '@/ui/components/html';
import {palette} from '@/ui/theme/palette';
import {InfoMediaPreview} from './InfoMediaPreview';
import {useMediaSize} from './useMediaSize';

type QuestionInfoProps = {
  route: {params: {control: FormControl & {info: FormControlInfo}}};
};

/** What helps to answer a question. */
const QuestionInfoContainer = ({route}: QuestionInfoProps) => {
  const {label, info} = route.params.control;
  const isVideo = videoTypes.includes(info.contentType);
  const [mediaAddress, setMediaAddress] = useState(info.contentUrl ?? '');
  const size = useMediaSize(isVideo ? undefined : mediaAddress);

  const openMedia = () => {
    const page: OpenedPage = {
      // It is no page of the session, and must not be taken for one.
      pageId: Math.random(),
      ...size,
      dataUrl: mediaAddress,
      name: '',
      folderId: null,
      pdfIndex: null,
      pageType: isVideo ? PageType.Video : PageType.Image,
      pageVideoRestoreRequested: false,
    };
    navigateToRoute(routes.QuestionInfoMedia, {page});
  };

  return (
    <View style={styles.screen}>
      <SessionHeader title="Question Info" goBack={goBack} />
      <ScrollView>
        <InfoMediaPreview
          info={info}
          isVideo={isVideo}
          onOpenModal={openMedia}
          onCacheImageChecked={address => !isVideo && setMediaAddress(address)}
        />
        <View style={styles.texts}>
          <Text heading={2} style={styles.label}>
            {label.trim()}
          </Text>
          <HyperlinkText text={(info.description ?? '').trim()} textStyle={styles.description} />
        </View>
      </ScrollView>
    </View>
  );
};

export default withErrorBoundary(QuestionInfoContainer);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  texts: {gap: 12, padding: 16},
  label: {textAlign: 'center', color: 'rgba(0, 0, 0, 0.7)'},
  description: {fontSize: 16},
});
