import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {ApiConnectionError, ApiError, ForbiddenApiError, getServiceWords} from './apiErrors';

/** Kinds whose own text says better than the screen's what is wrong. */
const saysItself = (failure: unknown): failure is ApiError =>
  failure instanceof ForbiddenApiError && failure.constructor !== ForbiddenApiError;

/**
 * What to tell the user about a failed call: the service's words. Where it has none, the text that the
 * caller gives, since it knows what the user wanted.
 */
export const getServiceMessage = (failure: unknown, otherwise?: string): string => {
  if (saysItself(failure)) {
    return failure.message;
  }
  const words = failure instanceof ApiError ? getServiceWords(failure.response.data) : undefined;
  const isUnreached = failure instanceof ApiConnectionError;
  return words ?? otherwise ?? (isUnreached ? failure.message : APP_DEFAULT_ERROR_MESSAGE);
};
