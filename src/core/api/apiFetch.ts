import {apiService} from '@/core/services';
import {ApiConnectionError} from './apiErrors';
import type {ApiRequest} from './apiTypes';

/**
 * Whoever gave up must not get an answer later. The call itself ends too: a browser holds back the
 * next one to the same address until then.
 */
const abortAfter = (timeLimit: number, controller: AbortController) =>
  new Promise<never>((_, reject) => {
    setTimeout(() => {
      reject(new ApiConnectionError());
      controller.abort();
    }, timeLimit);
  });

/**
 * Sends what a request builder returned and gives the answer, or fails with one of the `ApiError`
 * kinds. Use it where an answer is wanted at the place of the call; otherwise put the request's
 * action.
 */
export const apiFetch = async <Data = unknown>({
  data: {timeLimit, ...request},
  signal,
}: {
  data: ApiRequest;
  signal?: AbortSignal;
}) => {
  const endpoint = await apiService.getEndpoint();
  if (!timeLimit) {
    return endpoint<Data>({...request, signal});
  }
  const controller = new AbortController();
  return Promise.race([
    endpoint<Data>({...request, signal: signal ?? controller.signal}),
    abortAfter(timeLimit, controller),
  ]);
};
