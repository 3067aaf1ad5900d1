import {memo} from 'react';
import {StyleSheet} from 'react-native';
import type {FormControl} from '@/core/records/form';
import {Indicator} from '@/forms/widgets/Indicator';
import {getStatusText} from '@/forms/widgets/statusTexts';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';

type ControlItemProps = {
  control: FormControl;
  status?: number;
  openQuestion: (control: FormControl) => void;
};

/** A question in the list of its form, with the dot that tells how it stands. */
export const ControlItem = memo(({control, status, openQuestion}: ControlItemProps) => (
  <Touchable
    style={styles.row}
    onPress={() => openQuestion(control)}
    accessibilityLabel={[control.label, getStatusText(status)].filter(Boolean).join(', ')}
  >
    <Indicator status={status} />
    <Text style={styles.label}>{control.label}</Text>
  </Touchable>
));

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  label: {flex: 1, fontSize: 16, paddingVertical: 8, color: palette.strongText},
});
