import {useEffect, useState} from 'react';
import {Keyboard, Platform} from 'react-native';
import {Input} from '@/ui/components/inputs';
import {useLatest} from '@/ui/hooks/useLatest';

type BasicEditingProps = {name: string; onClose: () => void; onSubmit: (name: string) => void};

/**
 * Closes with the keyboard, and submits as it goes: whoever leaves the screen while typing takes the
 * field away before the phone tells that the editing has ended.
 */
export const BasicEditing = ({name, onClose, onSubmit}: BasicEditingProps) => {
  const [typed, setTyped] = useState<string>();
  // Until something is typed, a name that others give meanwhile isn't taken back.
  const text = typed ?? name;
  const submit = useLatest(() => onSubmit(text.trim()));
  useEffect(() => () => submit.current(), [submit]);

  // Android's own Back hides the keyboard and leaves the field focused.
  useEffect(() => {
    if (Platform.OS === 'android') {
      const listener = Keyboard.addListener('keyboardDidHide', onClose);
      return () => listener.remove();
    }
  }, [onClose]);

  return (
    <Input
      accessibilityLabel="Session name"
      value={text}
      onChangeText={setTyped}
      onEndEditing={onClose}
      autoFocus
      clearButtonMode="while-editing"
      isErrorMessageAvailable={false}
    />
  );
};
