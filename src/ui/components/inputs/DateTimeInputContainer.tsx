import {useState} from 'react';
import type {StyleProp, TextStyle, ViewStyle} from 'react-native';
import {useToggle} from '@/ui/hooks/useToggle';
import {DateTimeInputView} from './DateTimeInputView';
import {DateTimePicker, type DateTimePickerProps} from './DateTimePicker';

export type DateTimeInputProps = Omit<
  DateTimePickerProps,
  'isPickerOpened' | 'hidePicker' | 'date'
> & {
  date?: string | null;
  /** Turns the value into the text shown. */
  transformValue?: (date: string) => string;
  label?: string;
  disabled?: boolean;
  error?: string;
  /** Keeps the error back until the picker has been opened once. */
  validateOnTouch?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
};

/** A field that shows a date or a time and opens a picker for it. */
export const DateTimeInputContainer = ({
  date,
  transformValue,
  label,
  disabled,
  error,
  validateOnTouch,
  containerStyle,
  errorTextStyle,
  ...picker
}: DateTimeInputProps) => {
  const [isPickerOpened, openPicker, hidePicker] = useToggle();
  const [isTouched, setIsTouched] = useState(false);
  const value = date ?? '';
  return (
    <>
      <DateTimeInputView
        text={transformValue ? transformValue(value) : value}
        label={label}
        name={label || picker.headerTitle}
        disabled={disabled}
        error={error}
        isErrorShown={Boolean(error) && (!validateOnTouch || isTouched)}
        isTouched={isTouched}
        containerStyle={containerStyle}
        errorTextStyle={errorTextStyle}
        onPress={() => {
          setIsTouched(true);
          openPicker();
        }}
      />
      <DateTimePicker
        {...picker}
        date={date}
        isPickerOpened={isPickerOpened}
        hidePicker={hidePicker}
      />
    </>
  );
};
