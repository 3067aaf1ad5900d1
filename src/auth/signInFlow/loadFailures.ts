import {ForbiddenApiError, SignInRefusedApiError} from '@/core/api/apiErrors';
import {isWebPage} from '@/core/api/isWebPage';

/** Only a new sign-in helps. */
export const isSignInRefused = (error: Error) => error instanceof SignInRefusedApiError;

/** Any other failure is trouble of the network, the service or the hub and says nothing about the user. */
export const isUserRefused = (error: Error) =>
  isSignInRefused(error) || (error instanceof ForbiddenApiError && !isWebPage(error.response.data));
