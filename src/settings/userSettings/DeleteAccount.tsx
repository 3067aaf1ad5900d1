/*
 * Shows the entry for deleting the profile and the question that has to be answered first. It
 * deletes nothing itself: the parent controls whether the question is visible and receives the
 * answer.
 */
import {StyleSheet} from 'react-native';
import {AlertOverlay} from '@/ui/components/sheets/AlertOverlay';
import {MenuItem} from './MenuGroup';

const deleteAccountMessage = 'Are you sure you want to delete your account?';
const deleteAccountDescription =
  'Your personal data will be permanently deleted. You will no longer have access to your account, the deletion process cannot be reversed';

type DeleteAccountProps = {
  /**
   * Affects the entry alone. The buttons of a question that is already open still work.
   */
  isDisabled: boolean;
  isConfirmationVisible: boolean;
  onOpenConfirmation: () => void;
  /**
   * Reports the choice while the question is still on screen; the parent has to close it.
   */
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * Follows when the question is gone, whichever answer was given, and so is the place for what
   * must wait for that.
   */
  onConfirmationHidden: () => void;
};

export const DeleteAccount = ({
  isDisabled,
  isConfirmationVisible,
  onOpenConfirmation,
  onConfirm,
  onCancel,
  onConfirmationHidden,
}: DeleteAccountProps) => (
  <>
    <MenuItem
      settingName="Delete profile"
      iconName="account-remove"
      isDisabled={isDisabled}
      onPress={onOpenConfirmation}
    />
    <AlertOverlay
      isVisible={isConfirmationVisible}
      title={deleteAccountMessage}
      text={deleteAccountDescription}
      alertTextStyle={styles.description}
      isRow={false}
      buttons={[
        {
          text: 'Yes, I want to delete my profile',
          onPress: onConfirm,
          style: [styles.button, styles.yes],
          titleStyle: styles.title,
        },
        {
          text: 'No',
          onPress: onCancel,
          style: [styles.button, styles.no],
          titleStyle: [styles.title, styles.noTitle],
        },
      ]}
      onHidden={onConfirmationHidden}
    />
  </>
);

/**
 * Both buttons share a white title. On the white No button it would be invisible, so noTitle comes
 * later in the array and its grey wins.
 */
const styles = StyleSheet.create({
  description: {color: '#000'},
  button: {width: 300},
  title: {fontSize: 16, color: '#fff'},
  yes: {backgroundColor: 'rgba(235, 61, 61, 1)'},
  no: {backgroundColor: '#fff', borderWidth: 1, borderColor: '#6B6B6B'},
  noTitle: {color: '#6B6B6B'},
});
