import {AUTHENTICATION_SESSION_HAS_EXPIRED_MESSAGE} from '@/core/messages';
import {isWebPage} from './isWebPage';

export type ApiErrorResponse = {
  /** Absent when no answer came. */
  status?: number;
  isNetworkError: boolean;
  data?: unknown;
};

type ServiceError = {Error?: {Message?: unknown}} | null | undefined;

const DEFAULT_MESSAGE = 'Something went wrong. Please try later.';

const isForUsers = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '' && !isWebPage(value);

/** The service's own words in the body of a refusal, if it has any. */
export const getServiceWords = (data: unknown) =>
  [data, (data as ServiceError)?.Error?.Message].find(isForUsers);

/** A failed call of the service. Every failure is one of the kinds in this file. */
export class ApiError extends Error {
  override name = 'ApiError';
  readonly response: ApiErrorResponse;

  constructor(message?: string, status?: number, data?: unknown, cause?: unknown) {
    super(message || (getServiceWords(data) ?? DEFAULT_MESSAGE));
    this.response = {status, isNetworkError: !status, data};
    // Hidden from JSON: errors travel in actions, and nobody knows what a cause may hold.
    Object.defineProperty(this, 'cause', {value: cause, enumerable: false});
  }
}

/** No answer came: the service may have acted all the same. */
export const isUnanswered = (failure: unknown) =>
  failure instanceof ApiError && failure.response.isNetworkError;

export class ApiConnectionError extends ApiError {
  override name = 'ApiConnectionError';

  constructor(cause?: unknown) {
    super('Problem with network connection.', undefined, undefined, cause);
  }
}

/** The sign-in has ended: a 401, and the identity server gives no new token. */
export class SignInRefusedApiError extends ApiError {
  static readonly StatusCode = 401;
  override name = 'SignInRefusedApiError';

  constructor(data?: unknown) {
    super(AUTHENTICATION_SESSION_HAS_EXPIRED_MESSAGE, SignInRefusedApiError.StatusCode, data);
  }
}

/** The user who began the call has signed out or changed the tenant, so its answer is dropped. */
export class CallerLeftApiError extends ApiConnectionError {
  override name = 'CallerLeftApiError';
}

export class ApiServerError extends ApiError {
  override name = 'ApiServerError';

  constructor(status: number, data?: unknown, cause?: unknown) {
    super(undefined, status, data, cause);
  }
}

export class ForbiddenApiError extends ApiError {
  static readonly StatusCode = 403;
  override name = 'ForbiddenApiError';

  constructor(message: string, data?: unknown, cause?: unknown) {
    super(message, ForbiddenApiError.StatusCode, data, cause);
  }
}

export class ProfileDisabledApiError extends ForbiddenApiError {
  static readonly ErrorName = 'ProfileDisabled';
  override name = 'ProfileDisabledApiError';

  constructor(cause?: unknown) {
    super('Your account has been disabled.', ProfileDisabledApiError.ErrorName, cause);
  }
}

export class TenantRequiresMfaApiError extends ForbiddenApiError {
  static readonly ErrorName = 'TenantRequiresMfa';
  override name = 'TenantRequiresMfaApiError';

  constructor(cause?: unknown) {
    super('Tenant requires Two-factor authentication.', TenantRequiresMfaApiError.ErrorName, cause);
  }
}
