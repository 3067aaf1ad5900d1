import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {ApiError} from './apiErrors';

type ServiceError = {Error?: {Message?: string}} | null | undefined;

/** What the service says about a failed call; where it says nothing, the screen's own text. */
export const getServiceMessage = (
  failure: unknown,
  otherwise = APP_DEFAULT_ERROR_MESSAGE,
): string => {
  const data = failure instanceof ApiError ? (failure.response.data as ServiceError) : undefined;
  return data?.Error?.Message || otherwise;
};
