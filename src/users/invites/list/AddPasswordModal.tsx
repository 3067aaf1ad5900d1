import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {RaisedButton} from '@/ui/components/buttons';
import {Modal} from '@/ui/components/sheets';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useWhileShown} from '@/ui/hooks/useWhileShown';
import {palette} from '@/ui/theme/palette';
import {invitesRequests} from '../../invitesRequests';
import {generateRandomPass} from '../generateRandomPass';
import {PasswordField} from '../PasswordField';

type AddPasswordProps = {
  inviteId: number;
  onClose: () => void;
  /** The invitation is protected now. */
  onAddPassword: (inviteId: number) => void;
};

const AddPasswordCard = ({inviteId, onClose, onAddPassword}: AddPasswordProps) => {
  const apiFetch = useApiFetch();
  const close = useWhileShown(onClose);
  const [password, setPassword] = useState(generateRandomPass);
  const [isChecked, setIsChecked] = useState(false);
  const [isSaving, setIsSaving] = useState(false);

  const submit = async () => {
    if (password === '') {
      setIsChecked(true);
      return;
    }
    setIsSaving(true);
    try {
      await apiFetch(invitesRequests.addPasswordRequest({inviteId, password}));
      onAddPassword(inviteId);
      close();
    } catch (failure) {
      showAlert('', getServiceMessage(failure, APP_DEFAULT_ERROR_MESSAGE));
    }
    setIsSaving(false);
  };

  return (
    <View style={styles.card}>
      <PasswordField
        value={password}
        onChange={setPassword}
        isChecked={isChecked}
        onBlur={() => setIsChecked(true)}
      />
      <RaisedButton title="Add password" onPress={submit} disabled={isSaving} />
    </View>
  );
};

/** Each opening begins with a new password. */
export const AddPasswordModal = ({
  isVisible,
  ...props
}: AddPasswordProps & {isVisible: boolean}) => (
  <Modal
    aria-label="Password of the invitation"
    isVisible={isVisible}
    onBackButtonPress={props.onClose}
    onBackdropPress={props.onClose}
    style={styles.area}
  >
    <AddPasswordCard key={props.inviteId} {...props} />
  </Modal>
);

const styles = StyleSheet.create({
  area: {padding: 20},
  card: {
    width: '100%',
    maxWidth: 400,
    gap: 10,
    padding: 20,
    borderRadius: 16,
    backgroundColor: palette.surface,
  },
});
