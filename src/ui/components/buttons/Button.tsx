/*
 * Draws a pressable box with an optional icon and title, in one of three looks whose colours come
 * from the theme. `disabled` and `loading` both stop presses, but only `disabled` changes the
 * colours. While loading, the content turns transparent instead of going away, so the box keeps
 * its size under the wheel. The caller's box styles come after the built-in ones and win over
 * them.
 */
import {isValidElement, type ReactElement} from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {readableOn, toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import Icon, {type IconSettings} from '../display/Icon';
import Text from '../display/Text';
import {Touchable, type TouchableProps} from './Touchable';

export type ButtonProps = Pick<TouchableProps, 'role' | 'aria-selected'> & {
  title?: string;
  /**
   * Settings are laid over a size of 22 and the button's colour, so a colour given here stays even
   * when the button is disabled. An element is drawn as it is.
   */
  icon?: IconSettings | ReactElement;
  type?: 'solid' | 'outline' | 'clear';
  onPress?: () => void;
  disabled?: boolean;
  /** Turns a wheel in place of the content; presses wait until it stops. */
  loading?: boolean;
  /** The place of the button in its surroundings. */
  containerStyle?: StyleProp<ViewStyle>;
  /** The box that is pressed. */
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * Wins over the computed colour, also on a disabled button.
   */
  titleStyle?: StyleProp<TextStyle>;
  /**
   * Laid over `buttonStyle` while `disabled` is set; loading alone doesn't bring it in.
   */
  disabledStyle?: StyleProp<ViewStyle>;
  /** Drawn width and height, where that is smaller than a thumb. */
  drawnSize?: number;
  /** What the button does; needed where it shows no title. */
  accessibilityLabel?: string;
  testID?: string;
};

/**
 * `accessibilityLabel` falls back to `title`, so `title` has to be destructured before it. An
 * empty title draws no text at all.
 */
export const Button = ({
  role = 'button',
  'aria-selected': isSelected,
  title,
  icon,
  type = 'solid',
  onPress,
  disabled,
  loading,
  containerStyle,
  buttonStyle,
  titleStyle,
  disabledStyle,
  drawnSize,
  accessibilityLabel = title,
  testID,
}: ButtonProps) => {
  const {primary} = useTheme().colors;
  const isSolid = type === 'solid';
  // A solid button writes on the primary colour and needs one that is readable there. The other
  // looks write with the primary colour itself, passed through `toInk`.
  const enabledColor = isSolid ? readableOn(primary) : toInk(primary);
  const color = disabled ? palette.disabledText : enabledColor;
  const fill = disabled ? palette.disabled : primary;
  return (
    <View style={containerStyle}>
      <Touchable
        role={role}
        aria-selected={isSelected}
        onPress={onPress}
        disabled={disabled || loading}
        drawnSize={drawnSize}
        aria-busy={loading}
        accessibilityLabel={accessibilityLabel}
        testID={testID}
        style={[
          styles.box,
          isSolid && {backgroundColor: fill},
          type === 'outline' && [styles.outline, {borderColor: disabled ? palette.line : color}],
          buttonStyle,
          disabled && disabledStyle,
        ]}
      >
        {loading && <ActivityIndicator color={color} style={StyleSheet.absoluteFill} />}
        {icon && (
          <View style={loading && styles.hidden}>
            {isValidElement(icon) ? icon : <Icon size={22} color={color} {...icon} />}
          </View>
        )}
        {Boolean(title) && (
          <Text style={[styles.title, {color}, titleStyle, loading && styles.hidden]}>{title}</Text>
        )}
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
  outline: {borderWidth: 1.5, backgroundColor: palette.surface},
  title: {flexShrink: 1, fontSize: 16, fontWeight: '600', textAlign: 'center'},
  hidden: {opacity: 0},
});
