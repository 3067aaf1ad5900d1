import {useState} from 'react';
import type {FieldPath, FieldValues, UseFormReturn} from 'react-hook-form';
import {StyleSheet, View} from 'react-native';
import {OutlineButton} from '@/ui/components/buttons';
import {FormikInput} from '@/ui/components/inputs';
import {FieldLabel} from './FieldLabel';

/** Most events need no description: its field comes when it is asked for, and then stays. */
export const DescriptionField = <Values extends FieldValues & {description: string}>({
  form,
}: {
  form: UseFormReturn<Values>;
}) => {
  const [isVisible, setIsVisible] = useState(() =>
    Boolean(form.getValues('description' as FieldPath<Values>)),
  );
  return isVisible ? (
    <FormikInput formikProps={form} name={'description' as FieldPath<Values>} label="Description" />
  ) : (
    <View style={styles.offer}>
      <FieldLabel text="Description" />
      <OutlineButton title="Add description" onPress={() => setIsVisible(true)} />
    </View>
  );
};

const styles = StyleSheet.create({offer: {gap: 6, marginBottom: 16}});
