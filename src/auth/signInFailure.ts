import {AuthCanceledError} from '@/core/auth/AuthCanceledError';
import {showAlert} from '@/platform/alert';

/** Who cancels the sign-in knows it already. */
export const reportSignInFailure = (error: unknown) => {
  if (!(error instanceof AuthCanceledError)) {
    showAlert('Failed to sign in', 'Something went wrong. Please try later.');
  }
};
