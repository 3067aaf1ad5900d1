import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {Touchable} from '../buttons/Touchable';
import Icon from './Icon';
import Text from './Text';

export type CheckBoxProps = {
  checked: boolean;
  /** Without it the box only shows a state; what holds it takes the press and says the state. */
  onPress?: () => void;
  /** Shown beside the box; where there is none, `accessibilityLabel` says what is ticked. */
  title?: string;
  disabled?: boolean;
  size?: number;
  checkedColor?: string;
  uncheckedColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

const CheckBox = ({
  checked,
  onPress,
  title,
  disabled,
  size = 24,
  checkedColor,
  uncheckedColor,
  containerStyle,
  accessibilityLabel = title,
  testID,
}: CheckBoxProps) => {
  const {primary} = useTheme().colors;
  const content = (
    <>
      <Icon
        type="material-community"
        name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
        size={size}
        color={(checked ? checkedColor : uncheckedColor) ?? toInk(primary)}
      />
      {Boolean(title) && <Text style={styles.title}>{title}</Text>}
    </>
  );
  const style = [styles.row, containerStyle, disabled && styles.disabled];
  if (!onPress) {
    return (
      <View style={style} testID={testID}>
        {content}
      </View>
    );
  }
  return (
    <Touchable
      role="checkbox"
      aria-checked={checked}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      disabled={disabled}
      drawnSize={size}
      testID={testID}
      style={style}
    >
      {content}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  title: {flexShrink: 1, fontSize: 16},
  disabled: {opacity: 0.5},
});

export default CheckBox;
