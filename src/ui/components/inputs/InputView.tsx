import type {Ref} from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {MAX_LETTER_SCALE} from '../display/Text';
import {FormInputContainer, type FormInputContainerProps} from '../selects/FormInputContainer';
import {
  defaultDisabledColor,
  defaultInputTextColor,
  defaultPlaceholderColor,
} from '../selects/inputColors';
import {FormInputInfoValidation, type HintRule} from './FormInputInfoValidation';

export type InputViewProps = Omit<TextInputProps, 'style' | 'value' | 'ref'> &
  Pick<
    FormInputContainerProps,
    | 'label'
    | 'labelStyle'
    | 'errorMessage'
    | 'isErrorMessageAvailable'
    | 'disabled'
    | 'leftIcon'
    | 'secureText'
  > & {
    value?: string;
    infoValidation?: HintRule[];
    /** Of the whole control: hints, frame and error line. */
    containerStyle?: StyleProp<ViewStyle>;
    inputContainerStyle?: StyleProp<ViewStyle>;
    /** Of the typed text. */
    style?: StyleProp<TextStyle>;
  };

type InputState = Pick<
  FormInputContainerProps,
  'isInputFocus' | 'isInputFilled' | 'primaryColor' | 'iconName' | 'handlePasswordVisibility'
> & {
  isTextHidden: boolean;
  onFramePress: () => void;
  fieldRef: Ref<TextInputInstance>;
};

export const InputView = ({
  value,
  label,
  labelStyle,
  errorMessage,
  isErrorMessageAvailable = true,
  disabled,
  leftIcon,
  secureText,
  infoValidation,
  containerStyle,
  inputContainerStyle,
  style,
  isInputFocus,
  isInputFilled,
  primaryColor,
  iconName,
  handlePasswordVisibility,
  isTextHidden,
  onFramePress,
  fieldRef,
  ...fieldProps
}: InputViewProps & InputState) => (
  <View style={containerStyle}>
    {infoValidation && <FormInputInfoValidation rules={infoValidation} value={value ?? ''} />}
    <FormInputContainer
      label={label}
      labelStyle={labelStyle}
      errorMessage={errorMessage}
      needDisplayError
      isErrorMessageAvailable={isErrorMessageAvailable}
      disabled={disabled}
      isInputFocus={isInputFocus}
      isInputFilled={isInputFilled}
      primaryColor={primaryColor}
      leftIcon={leftIcon}
      iconName={iconName}
      secureText={secureText}
      handlePasswordVisibility={handlePasswordVisibility}
      onFocus={onFramePress}
      inputContainerStyle={inputContainerStyle}
      inputInnerContainerStyle={inputContainerStyle}
    >
      <TextInput
        aria-label={label || fieldProps.placeholder}
        placeholderTextColor={defaultPlaceholderColor}
        maxFontSizeMultiplier={MAX_LETTER_SCALE}
        editable={!disabled}
        secureTextEntry={secureText && isTextHidden}
        {...fieldProps}
        ref={fieldRef}
        value={value}
        style={[styles.text, disabled && styles.disabledText, style]}
      />
    </FormInputContainer>
  </View>
);

const styles = StyleSheet.create({
  text: {
    minHeight: 40,
    paddingVertical: 10,
    fontSize: 16,
    color: defaultInputTextColor,
    // The frame shows the focus; browsers would draw a second one around the text.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  disabledText: {color: defaultDisabledColor},
});
