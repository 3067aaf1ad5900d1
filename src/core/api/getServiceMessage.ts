import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {ApiError} from './apiErrors';

type ServiceError = {Error?: {Message?: string}} | null | undefined;

/** What the service says about a failed call; where it says nothing, a general text. */
export const getServiceMessage = (failure: unknown): string => {
  const data = failure instanceof ApiError ? (failure.response.data as ServiceError) : undefined;
  return data?.Error?.Message || APP_DEFAULT_ERROR_MESSAGE;
};
