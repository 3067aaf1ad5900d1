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
  const [value, feet] = form.watch([name, 'heightFt']);
  // Nothing measured yet: the placeholder says more than a zero. But "6 ft 0 in" is a height.
  const isEmpty = value === 0 && !(name === 'heightIn' && feet);
  const hiddenError = follower && !errors[name] ? errors[follower]?.message : undefined;
  const isErrorShown = hiddenError && (touchedFields[name] || isSubmitted);
  return (
    <FormikInput
      formikProps={form}
      name={name}
      label={label}
      placeholder={placeholder}
      keyboardType="numeric"
      value={isEmpty ? '' : value}
      {...(isErrorShown && {errorMessage: hiddenError})}
    />
  );
};
