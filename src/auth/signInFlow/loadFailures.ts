import {ApiError, ForbiddenApiError} from '@/core/api/apiErrors';

const UNAUTHORIZED = 401;

/** A 401 that stood although the client asked for a new token: only a new sign-in helps. */
export const isSignInRefused = (error: Error) =>
  error instanceof ApiError && error.response.status === UNAUTHORIZED;

/** Any other failure is trouble of the network, the service or the hub and says nothing about the user. */
export const isUserRefused = (error: Error) =>
  error instanceof ForbiddenApiError || isSignInRefused(error);
