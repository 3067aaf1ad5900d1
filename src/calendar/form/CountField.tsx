import type {FieldPath, FieldPathValue, FieldValues, UseFormReturn} from 'react-hook-form';
import {withLatinDigits} from '@/core/helpers/texts';
import {FormikInput} from '@/ui/components/inputs';

/** Nothing but a whole number can be typed, and none begins with a zero. */
const keepDigits = (text: string) => withLatinDigits(text).replace(/\D/g, '').replace(/^0+/, '');

type CountFieldProps<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  name: FieldPath<Values>;
  label: string;
};

/** A whole number from 1 on. A field that is left empty holds 1. */
export const CountField = <Values extends FieldValues>({
  form,
  name,
  label,
}: CountFieldProps<Values>) => (
  <FormikInput
    formikProps={form}
    name={name}
    label={label}
    keyboardType="number-pad"
    transformValue={keepDigits}
    useTransformedValue
    onEndEditing={({nativeEvent}) => {
      if (nativeEvent.text === '') {
        form.setValue(name, '1' as FieldPathValue<Values, FieldPath<Values>>, {shouldDirty: true});
      }
    }}
  />
);
