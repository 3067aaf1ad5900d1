import {apiService} from '@/core/services';
import type {ApiRequest, CallOptions} from './apiTypes';

/**
 * Sends what a request builder returned and gives the answer, or fails with one of the `ApiError`
 * kinds. Use it where an answer is wanted at the place of the call; otherwise put the request's
 * action.
 */
export const apiFetch = async <Data = unknown>({
  data,
  ...options
}: {data: ApiRequest} & CallOptions) => {
  const endpoint = await apiService.getEndpoint();
  return endpoint<Data>({...data, ...options});
};
