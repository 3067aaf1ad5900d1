/*
 * Picks an input for one story argument, looking first at the runtime type of its value and only
 * then at the declared control, and passes each edit to onChange. It keeps no state, so it shows
 * whatever value the parent hands back.
 */
import CheckBox from '../components/display/CheckBox';
import {Input, Select, SelectText} from '../components/inputs';
import type {ArgumentValue, Control} from './story';

/**
 * The empty string is a real choice here and is listed as 'none'.
 */
const colors = ['', 'black', '#0089CF', '#cf3636', '#2E8B57', '#7B1FA2'];

type ArgumentControlProps = {
  name: string;
  value: ArgumentValue;
  control?: Control;
  onChange: (value: ArgumentValue) => void;
};

/** Changes one argument of a story. */
export const ArgumentControl = ({name, value, control, onChange}: ArgumentControlProps) => {
  if (typeof value === 'boolean') {
    return <CheckBox title={name} checked={value} onPress={() => onChange(!value)} />;
  }
  // Splitting 'a,b' gives two items, while an emptied field gives [''], a list with one empty
  // string and not an empty list.
  if (Array.isArray(value)) {
    return (
      <Input
        label={name}
        value={value.join(',')}
        onChangeText={text => onChange(text.split(','))}
        isErrorMessageAvailable={false}
      />
    );
  }
  if (control) {
    return (
      <Select
        label={name}
        placeholder="none"
        data={control === 'color' ? colors : control.select}
        value={value}
        keyExtractor={String}
        nameExtractor={String}
        renderItem={(item, isSelected) => (
          <SelectText isSelected={isSelected}>{item || 'none'}</SelectText>
        )}
        onChange={onChange}
        isErrorMessageAvailable={false}
      />
    );
  }
  return (
    <Input label={name} value={value} onChangeText={onChange} isErrorMessageAvailable={false} />
  );
};
