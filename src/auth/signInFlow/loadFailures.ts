import {ForbiddenApiError, SignInRefusedApiError} from '@/core/api/apiErrors';

/** Only a new sign-in helps. */
export const isSignInRefused = (error: Error) => error instanceof SignInRefusedApiError;

/** Any other failure is trouble of the network, the service or the hub and says nothing about the user. */
export const isUserRefused = (error: Error) =>
  error instanceof ForbiddenApiError || isSignInRefused(error);
