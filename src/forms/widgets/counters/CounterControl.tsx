import {StyleSheet, View} from 'react-native';
import type {FormCounter} from '@/core/records/form';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

type CounterControlProps = {
  control: FormCounter;
  value: number;
  /** The tenant lets the service count. */
  isActive: boolean;
  isLimitEsceed: boolean;
};

export const CounterControl = ({control, value, isActive, isLimitEsceed}: CounterControlProps) => {
  const {label, limit} = control;
  const color = isLimitEsceed ? palette.danger : palette.inactive;
  const total = `Total per session: ${value}${limit ? ` out of ${limit}` : ''}`;
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.line}>
        <Icon name="bubble-chart" size={20} color={color} />
        <Text style={[styles.text, {color}]}>
          {isActive ? total : 'Counters are not available, please contact Administrator'}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  label: {fontSize: 16, fontWeight: 'bold', color: palette.strongText},
  line: {flexDirection: 'row', alignItems: 'center', gap: 6},
  text: {flex: 1, fontSize: 15},
});
