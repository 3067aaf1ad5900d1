import {useState} from 'react';
import {Input} from '@/ui/components/inputs';

type BasicEditingProps = {name: string; onSubmit: (name: string) => void};

/** Ends with the keyboard, whatever closes it. */
export const BasicEditing = ({name, onSubmit}: BasicEditingProps) => {
  const [text, setText] = useState(name);
  return (
    <Input
      accessibilityLabel="Session name"
      value={text}
      onChangeText={setText}
      onEndEditing={() => onSubmit(text.trim())}
      autoFocus
      clearButtonMode="while-editing"
      isErrorMessageAvailable={false}
    />
  );
};
