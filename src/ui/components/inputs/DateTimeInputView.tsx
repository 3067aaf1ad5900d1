import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import Text from '../display/Text';
import {FormInputContainer} from '../selects/FormInputContainer';
import {
  defaultErrorColor,
  defaultInputTextColor,
  disabledInputTextColor,
} from '../selects/inputColors';

type DateTimeInputViewProps = {
  text: string;
  label?: string;
  /** What a screen reader calls the field. */
  name?: string;
  disabled?: boolean;
  error?: string;
  isErrorShown: boolean;
  isTouched: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  errorTextStyle?: StyleProp<TextStyle>;
  onPress: () => void;
};

export const DateTimeInputView = ({
  text,
  label,
  name,
  disabled,
  error,
  isErrorShown,
  isTouched,
  containerStyle,
  errorTextStyle,
  onPress,
}: DateTimeInputViewProps) => (
  <FormInputContainer
    label={label}
    iconName="calendar-month"
    errorMessage={error}
    needDisplayError={isErrorShown}
    isErrorMessageAvailable
    errorTextStyle={errorTextStyle}
    isTouched={isTouched}
    disabled={disabled}
    inputContainerStyle={containerStyle}
    onFocus={onPress}
    accessibility={{
      role: 'button',
      'aria-label': [name, text].filter(Boolean).join(', '),
      'aria-disabled': disabled,
    }}
  >
    <Text style={[styles.text, isErrorShown && styles.errorText, disabled && styles.disabledText]}>
      {text}
    </Text>
  </FormInputContainer>
);

const styles = StyleSheet.create({
  text: {paddingVertical: 10, fontSize: 16, color: defaultInputTextColor},
  errorText: {color: defaultErrorColor},
  disabledText: {color: disabledInputTextColor},
});
