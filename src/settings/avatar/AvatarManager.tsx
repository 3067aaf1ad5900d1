/*
 * Shows the user's picture, or what AvatarWithInitials makes of the name, with a pencil badge, and
 * a sheet of actions to take, upload or delete a picture. It holds no state: a press on the
 * picture asks the parent to open the sheet, and each item calls the parent's handler. The parent
 * also decides when the sheet is visible and when the loading view covers the picture.
 */
import {StyleSheet, View} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

type AvatarManagerProps = {
  isProcessing: boolean;
  userName?: string;
  /**
   * Doubles as the sign that there is a picture to remove: null, undefined or an empty text
   * disables "Delete" in the sheet.
   */
  avatarUrl?: string | null;
  isActionSheetVisible: boolean;
  openActionSheet: () => void;
  closeActionSheet: () => void;
  /**
   * The three actions below are passed to the sheet items as they are; none of them closes the
   * sheet in this component.
   */
  takePhoto: () => void;
  selectMedia: () => void;
  deleteAvatarAlert: () => void;
};

export const AvatarManager = ({
  isProcessing,
  userName,
  avatarUrl,
  isActionSheetVisible,
  openActionSheet,
  closeActionSheet,
  takePhoto,
  selectMedia,
  deleteAvatarAlert,
}: AvatarManagerProps) => {
  // The badge takes the theme's primary colour, so the pencil's colour is computed from it to stay
  // legible when the theme changes.
  const {primary} = useTheme().colors;
  return (
    <View style={styles.row}>
      <LoadingView isLoading={isProcessing}>
        <View>
          <AvatarWithInitials
            // A new address is a new picture: it must not wait behind the old one.
            key={avatarUrl}
            title={userName}
            source={{uri: avatarUrl}}
            size={100}
            onPress={openActionSheet}
            accessibilityLabel="Edit avatar"
          />
          <View pointerEvents="none" style={[styles.badge, {backgroundColor: primary}]}>
            <Icon type="material-community" name="pencil" size={18} color={readableOn(primary)} />
          </View>
        </View>
      </LoadingView>
      <ActionSheetModal
        sheetHeaderTitle="Edit avatar"
        isVisible={isActionSheetVisible}
        closeActionSheetModal={closeActionSheet}
      >
        <ActionSheetModalItem
          title="Take a picture"
          icon={{name: 'photo-camera'}}
          onPress={takePhoto}
        />
        <ActionSheetModalItem
          title="Upload a picture"
          icon={{name: 'photo-library'}}
          onPress={selectMedia}
        />
        <ActionSheetModalItem
          title="Delete"
          icon={{name: 'delete'}}
          disabled={!avatarUrl}
          onPress={deleteAvatarAlert}
        />
      </ActionSheetModal>
    </View>
  );
};

/**
 * The row is 120 high around a picture of 100, leaving 10 above and below. The badge is a circle
 * because its radius of 15 is half its side of 30; change both together.
 */
const styles = StyleSheet.create({
  row: {height: 120, alignItems: 'center', justifyContent: 'center'},
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#fff',
    borderRadius: 15,
  },
});
