import {StatusBar} from 'expo-status-bar';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {useInsets} from '@/ui/theme/useInsets';
import {DrawingSettingsContainer} from '../annotations/settings/DrawingSettingsContainer';
import {getPageAsset} from './getPageAsset';
import type {OpenedPage} from './openedPage';

type PageViewerProps = {
  page?: OpenedPage | null;
  isProcessing: boolean;
  withDrawingControls: boolean;
  isAnnotationsVisible: boolean;
  showAnnotations: () => void;
  changeAnnotationsVisibility: () => void;
  onClosePage: () => void;
};

export const PageViewer = ({
  page,
  isProcessing,
  withDrawingControls,
  isAnnotationsVisible,
  showAnnotations,
  changeAnnotationsVisibility,
  onClosePage,
}: PageViewerProps) => {
  const {top, left} = useInsets();
  const Asset = page && getPageAsset(page.pageType);
  return (
    <View style={styles.screen}>
      <StatusBar style="light" />
      {isProcessing || !Asset ? (
        <ActivityIndicator
          size="large"
          color="#fff"
          accessibilityLabel="Loading"
          style={styles.spinner}
        />
      ) : (
        <Asset page={page} isAnnotationsVisible={isAnnotationsVisible} closePage={onClosePage} />
      )}
      <Icon
        name="close"
        size={28}
        color="#fff"
        onPress={onClosePage}
        accessibilityLabel="Close page"
        containerStyle={[styles.close, {top: top + 8, left: left + 8}]}
      />
      {withDrawingControls && (
        <DrawingSettingsContainer
          isAnnotationsVisible={isAnnotationsVisible}
          showAnnotations={showAnnotations}
          changeAnnotationsVisibility={changeAnnotationsVisibility}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#000'},
  spinner: {flex: 1},
  // Seen on a white page too.
  close: {
    position: 'absolute',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
