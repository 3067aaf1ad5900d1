import {ApiError, ApiServerError} from '@/core/api/apiErrors';

const UNAUTHORIZED = 401;

/** A 401 that stood although the client asked for a new token: only a new sign-in helps. */
export const isSignInRefused = (error: Error) =>
  error instanceof ApiError && error.response.status === UNAUTHORIZED;

/** No answer, an error of the service itself or of the hub: nothing is said about this user. */
export const isServiceTroubleOnly = (error: Error) =>
  !(error instanceof ApiError) || error instanceof ApiServerError || error.response.isNetworkError;
