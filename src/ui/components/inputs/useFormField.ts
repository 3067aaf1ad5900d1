import {
  type FieldPath,
  type FieldPathValue,
  type FieldValues,
  type UseFormReturn,
  useController,
} from 'react-hook-form';

export type FormFieldProps<Values extends FieldValues> = {
  formikProps: UseFormReturn<Values>;
  name: FieldPath<Values>;
};

/** One field of a form: its value, its error and the ways to change it. */
export const useFormField = <Values extends FieldValues>({
  formikProps,
  name,
}: FormFieldProps<Values>) => {
  const {setValue, trigger, control} = formikProps;
  const {field, fieldState, formState} = useController({control, name});
  return {
    value: field.value,
    error: fieldState.error?.message,
    // An attempt to send the form counts as a visit to every field.
    isTouched: fieldState.isTouched || formState.isSubmitted,
    change: (value: FieldPathValue<Values, FieldPath<Values>>) => {
      setValue(name, value, {shouldDirty: true});
      // The whole form is checked, for one field's error may depend on another's value.
      trigger();
    },
    touch: field.onBlur,
    ref: field.ref,
  };
};
