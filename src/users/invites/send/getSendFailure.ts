import {ApiError} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';

/** Where the service has no message, its details say why nobody was invited. */
export const getSendFailure = (failure: unknown): string => {
  const data = failure instanceof ApiError ? failure.response.data : undefined;
  const {Details} = (data as {Error?: {Details?: string}} | undefined)?.Error ?? {};
  return getServiceMessage(failure, Details || APP_DEFAULT_ERROR_MESSAGE);
};
