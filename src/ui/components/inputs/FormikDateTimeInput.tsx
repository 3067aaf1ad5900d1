import type {FieldValues} from 'react-hook-form';
import {DateTimeInputContainer, type DateTimeInputProps} from './DateTimeInputContainer';
import {toStoredDate} from './dates';
import {type FormFieldProps, useFormField} from './useFormField';

type FormikDateTimeInputProps<Values extends FieldValues> = FormFieldProps<Values> &
  Omit<DateTimeInputProps, 'date' | 'error' | 'changeDate'>;

/** A date input bound to one field of a form, which keeps the date in UTC. */
export const FormikDateTimeInput = <Values extends FieldValues>({
  formikProps,
  name,
  validateOnTouch,
  ...props
}: FormikDateTimeInputProps<Values>) => {
  const {value, error, isTouched, change} = useFormField({formikProps, name});
  return (
    <DateTimeInputContainer
      {...props}
      date={value}
      error={error}
      // After an attempt to send the form the user must see what holds it up.
      validateOnTouch={validateOnTouch && !isTouched}
      changeDate={date => change(toStoredDate(date) as typeof value)}
    />
  );
};
