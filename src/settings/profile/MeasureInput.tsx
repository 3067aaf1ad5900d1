import type {UseFormReturn} from 'react-hook-form';
import {FormikInput} from '@/ui/components/inputs';
import type {ProfileFormValues} from './profileFormValues';

type MeasureInputProps = {
  form: UseFormReturn<ProfileFormValues>;
  name: 'heightCm' | 'heightFt' | 'heightIn' | 'weightKg' | 'weightLbs';
  /** The field of the other system that follows this one. It isn't shown, so its error shows here. */
  follower?: keyof ProfileFormValues;
  label: string;
  placeholder?: string;
};

export const MeasureInput = ({
  form,
  name,
  follower,
  label,
  placeholder = label,
}: MeasureInputProps) => {
  const {errors, touchedFields, isSubmitted} = form.formState;
  const value = form.watch(name);
  const hiddenError = follower && !errors[name] ? errors[follower]?.message : undefined;
  const isErrorShown = hiddenError && (touchedFields[name] || isSubmitted);
  return (
    <FormikInput
      formikProps={form}
      name={name}
      label={label}
      placeholder={placeholder}
      keyboardType="numeric"
      // Nothing measured yet: the placeholder says more than a zero.
      value={value === 0 ? '' : value}
      {...(isErrorShown && {errorMessage: hiddenError})}
    />
  );
};
