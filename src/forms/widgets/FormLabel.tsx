import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import type {QuestionProps} from './question';

type FormLabelProps = Pick<
  QuestionProps,
  'control' | 'disabled' | 'isControlOnReview' | 'formLabelIcons'
> & {role?: 'group' | 'radiogroup'; children?: ReactNode};

/** A question, with what answers it below. */
export const FormLabel = ({
  control,
  disabled,
  isControlOnReview,
  formLabelIcons,
  role = 'group',
  children,
}: FormLabelProps) => (
  <View role={role} aria-label={control.label} style={disabled && styles.disabled}>
    <View style={styles.line}>
      <Text style={[styles.label, disabled && styles.disabledLabel]}>
        {control.label} {isControlOnReview && '(Currently in review)'}
      </Text>
      {formLabelIcons}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  disabled: {backgroundColor: '#F6F6F6'},
  line: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8},
  label: {flex: 1, fontSize: 18, fontWeight: 'bold', color: palette.strongText},
  disabledLabel: {color: '#575757'},
});
