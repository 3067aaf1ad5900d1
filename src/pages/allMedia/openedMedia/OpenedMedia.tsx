import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {useInsets} from '@/ui/theme/useInsets';
import type {OpenedPage} from '../../viewer/openedPage';
import {PageViewerContainer} from '../../viewer/PageViewerContainer';

type OpenedMediaProps = {
  page?: OpenedPage | null;
  isProcessing: boolean;
  error?: unknown;
  isMenuOpen: boolean;
  /** The tenant's word for sessions. */
  sessionEntityName: string;
  onClosePage: () => void;
  openMenu: () => void;
  closeMenu: () => void;
  openSession: () => void;
};

export const OpenedMedia = ({
  page,
  isProcessing,
  error,
  isMenuOpen,
  sessionEntityName,
  onClosePage,
  openMenu,
  closeMenu,
  openSession,
}: OpenedMediaProps) => {
  const {top, right} = useInsets();
  return (
    <View style={styles.screen}>
      <PageViewerContainer
        page={page}
        isProcessing={isProcessing}
        error={error}
        hideDrawingControls
        onClose={onClosePage}
      />
      {page && (
        <>
          <Icon
            type="material-community"
            name="dots-horizontal"
            size={28}
            color="#fff"
            onPress={openMenu}
            accessibilityLabel="Menu"
            containerStyle={[styles.menu, {top: top + 8, right: right + 8}]}
          />
          <ActionSheetModal
            sheetHeaderTitle={page.name}
            isVisible={isMenuOpen}
            closeActionSheetModal={closeMenu}
          >
            <ActionSheetModalItem
              title={`Open in ${sessionEntityName}`}
              icon={{type: 'material-community', name: 'file'}}
              onPress={openSession}
            />
          </ActionSheetModal>
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1},
  // Seen on a white page too, like the button that closes it.
  menu: {
    position: 'absolute',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
