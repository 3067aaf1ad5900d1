import {memo, useRef, useState} from 'react';
import {StyleSheet, type TextInputInstance, View} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {Input} from '@/ui/components/inputs';
import {Modal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';

type SetNameAlertProps = {
  isVisible: boolean;
  title?: string;
  /** Called with the text as it was typed. */
  onSubmitFolderName: (name: string) => void;
  onClose: () => void;
};

/** Asks for the name of a folder. */
export const SetNameAlert = memo(
  ({isVisible, title = 'Set folder name', onSubmitFolderName, onClose}: SetNameAlertProps) => {
    const [name, setName] = useState('');
    const field = useRef<TextInputInstance>(null);
    const submit = () => {
      // The field takes keys while the prompt fades: a second Enter would make a second folder.
      if (isVisible && name !== '') {
        onSubmitFolderName(name);
        onClose();
      }
    };
    return (
      <Modal
        aria-label={title}
        isVisible={isVisible}
        onBackButtonPress={onClose}
        onBackdropPress={onClose}
        // Android opens no keyboard for a field that is still on its way.
        onModalShow={() => field.current?.focus()}
        onModalHide={() => setName('')}
        style={styles.area}
      >
        <View style={styles.panel}>
          <Text heading={3}>{title}</Text>
          <Input
            ref={field}
            value={name}
            onChangeText={setName}
            placeholder="New folder name"
            isErrorMessageAvailable={false}
            enterKeyHint="done"
            onSubmitEditing={submit}
          />
          <View style={styles.buttons}>
            <OutlineButton title="Cancel" onPress={onClose} containerStyle={styles.button} />
            <RaisedButton
              title="Submit"
              disabled={name === ''}
              onPress={submit}
              containerStyle={styles.button}
            />
          </View>
        </View>
      </Modal>
    );
  },
);

const styles = StyleSheet.create({
  area: {padding: 20},
  panel: {
    width: '100%',
    maxWidth: 400,
    gap: 16,
    padding: 20,
    borderRadius: 16,
    backgroundColor: palette.surface,
  },
  buttons: {flexDirection: 'row', gap: 12},
  button: {flex: 1},
});
