import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

const glyphs = {
  checkbox: {on: 'checkbox-marked', off: 'checkbox-blank-outline'},
  radio: {on: 'radiobox-marked', off: 'radiobox-blank'},
};

type OptionRowProps = {
  role: keyof typeof glyphs;
  title: string;
  isChosen: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** One option of a question. The whole line takes the press. */
export const OptionRow = ({role, title, isChosen, disabled, onPress}: OptionRowProps) => {
  const {primary} = useTheme().colors;
  return (
    <Touchable
      role={role}
      aria-checked={isChosen}
      accessibilityLabel={title}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      <Icon
        type="material-community"
        name={glyphs[role][isChosen ? 'on' : 'off']}
        size={26}
        color={isChosen ? toInk(primary) : palette.inactive}
      />
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6},
  disabled: {opacity: 0.5},
  title: {flex: 1, fontSize: 17},
});
