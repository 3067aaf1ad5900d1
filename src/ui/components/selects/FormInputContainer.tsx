import type {ReactNode} from 'react';
import {
  type AccessibilityProps,
  Pressable,
  type StyleProp,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import Icon from '../display/Icon';
import Text from '../display/Text';
import {styles} from './FormInputContainer.styles';
import {type FieldState, getFieldColors} from './fieldColors';

export type FormInputContainerProps = FieldState & {
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  isErrorMessageAvailable?: boolean;
  errorTextStyle?: StyleProp<TextStyle>;
  /** A tap anywhere on the frame. */
  onFocus?: () => void;
  iconName?: string;
  /** Turns the right glyph into the button that shows and hides a password. */
  secureText?: boolean;
  handlePasswordVisibility?: () => void;
  leftIcon?: string;
  inputContainerStyle?: StyleProp<ViewStyle>;
  inputInnerContainerStyle?: StyleProp<ViewStyle>;
  /** What a screen reader says of the frame. Left out where the content is a control itself. */
  accessibility?: AccessibilityProps;
  children?: ReactNode;
};

/** The upper half of the label, which stands across the frame's top border. */
const LABEL_HALF = 8;
/** A larger label would reach into the field's text. */
const MAX_LABEL_SCALE = 1.5;

/** The frame with a floating label, glyphs and an error line in which every field is drawn. */
export const FormInputContainer = ({
  label,
  labelStyle,
  isErrorMessageAvailable,
  errorTextStyle,
  onFocus,
  iconName,
  secureText,
  handlePasswordVisibility,
  leftIcon,
  inputContainerStyle,
  inputInnerContainerStyle,
  accessibility,
  children,
  ...state
}: FormInputContainerProps) => {
  const {errorMessage, needDisplayError, disabled} = state;
  const {fontScale} = useWindowDimensions();
  const colors = getFieldColors(state);
  const glyph = {type: 'material-community', size: 22, color: colors.icon} as const;
  return (
    <View
      style={label ? {paddingTop: LABEL_HALF * Math.min(fontScale, MAX_LABEL_SCALE)} : undefined}
    >
      <Pressable
        onPress={onFocus}
        disabled={disabled}
        accessible={Boolean(accessibility)}
        tabIndex={accessibility && !disabled ? 0 : -1}
        {...accessibility}
        style={({pressed}) => [
          styles.frame,
          {borderColor: colors.outerBorder},
          accessibility && pressed && styles.pressed,
          inputContainerStyle,
        ]}
      >
        {label && (
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={MAX_LABEL_SCALE}
            style={[styles.label, {color: colors.label}, labelStyle]}
          >
            {label}
          </Text>
        )}
        <View
          style={[styles.innerFrame, {borderColor: colors.innerBorder}, inputInnerContainerStyle]}
        >
          {leftIcon && <Icon {...glyph} name={leftIcon} containerStyle={styles.leftIcon} />}
          <View style={styles.content}>{children}</View>
          {iconName && (
            <Icon
              {...glyph}
              name={iconName}
              containerStyle={styles.rightIcon}
              {...(secureText && {
                onPress: handlePasswordVisibility,
                accessibilityLabel: iconName === 'eye-off' ? 'Show password' : 'Hide password',
              })}
            />
          )}
        </View>
      </Pressable>
      {isErrorMessageAvailable && (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.error, needDisplayError && errorTextStyle]}
        >
          {needDisplayError ? errorMessage : ''}
        </Text>
      )}
    </View>
  );
};
