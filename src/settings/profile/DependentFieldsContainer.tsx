/*
 * Watches the whole form and writes back the fields that getDependentFields derives from the
 * others.
 */
import {useEffect} from 'react';
import type {UseFormReturn} from 'react-hook-form';
import {getDependentFields} from './bodyMeasures';
import type {ProfileFormValues} from './profileFormValues';

/** Keeps the two systems of measure in step while the user types. Draws nothing. */
export const DependentFieldsContainer = ({form}: {form: UseFormReturn<ProfileFormValues>}) => {
  const {setValue, trigger} = form;
  const values = form.watch();
  useEffect(() => {
    // Only real differences are written, which ends the cycle: '182,8' cm sets 6 ft 0 in, and the
    // next run derives the same numbers and finds nothing to change.
    const changed = Object.entries(getDependentFields(values)).filter(
      ([name, value]) => values[name as keyof ProfileFormValues] !== value,
    );
    for (const [name, value] of changed) {
      setValue(name as keyof ProfileFormValues, value);
    }
    // Once, after all the writes, so that validation never sees new feet beside old inches.
    if (changed.length > 0) {
      trigger();
    }
  }, [values, setValue, trigger]);
  return null;
};
