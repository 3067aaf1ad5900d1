import {type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';

const SIZE = 40;

type ButtonProps = {
  /** Of the community's set. */
  icon: string;
  accessibilityLabel: string;
  mode?: keyof typeof colors;
  disabled?: boolean;
  iconStyle?: StyleProp<TextStyle>;
  onPress: () => void;
};

const colors = {
  light: {ground: '#F2F2F2', ink: '#4F4F4F'},
  dark: {ground: '#4F4F4F', ink: '#F2F2F2'},
};

/** A square button that lies over the picture of a call. */
export const Button = ({
  icon,
  accessibilityLabel,
  mode = 'light',
  disabled,
  iconStyle,
  onPress,
}: ButtonProps) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    disabled={disabled}
    drawnSize={SIZE}
    onPress={onPress}
    style={[styles.box, {backgroundColor: colors[mode].ground}, disabled && styles.disabled]}
  >
    <Icon
      type="material-community"
      name={icon}
      size={28}
      color={colors[mode].ink}
      style={iconStyle}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  box: {width: SIZE, height: SIZE, borderRadius: 8, alignItems: 'center', justifyContent: 'center'},
  disabled: {backgroundColor: 'rgba(242, 242, 242, 0.5)'},
});
