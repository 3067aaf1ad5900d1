import type {FieldErrors, FieldValues} from 'react-hook-form';
import {showAlert} from '@/platform/alert';

/** The button stands at the end of a long form: the field with the error can be out of sight. */
export const showFirstError = (errors: FieldErrors<FieldValues>) => {
  const [error] = Object.values(errors);
  showAlert('', String(error?.message));
};
