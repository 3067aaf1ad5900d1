import {ApiError, SignInRefusedApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest, ApiResponse} from '@/core/api/apiTypes';
import {log} from '@/core/logging/log';
import {authService} from '@/core/services';

export type FetchRetryResult<Data = unknown> =
  | (ApiResponse<Data> & {isError?: false; isNetworkError?: false; errorMessage?: undefined})
  | {
      isError: true;
      /** No answer came. */
      isNetworkError: boolean;
      status?: number;
      data?: unknown;
      /** The service's own words. */
      errorMessage?: string;
    };

/** Nothing speaks against what was sent. Whoever has a network, or signs in again, can send it. */
export const canSucceedLater = ({isNetworkError, status}: FetchRetryResult) =>
  isNetworkError === true || status === SignInRefusedApiError.StatusCode;

type Options<Data> = {
  tries?: number;
  /** Before the second try, in milliseconds; doubled for each further one. */
  delay?: number;
  /**
   * For calls that create something: an answer can be lost after the service has acted, so this looks
   * for its result before the call is repeated.
   */
  findResult?: () => Promise<Data | undefined>;
  /** The call was made before, and nobody knows what became of it. */
  mayBeDone?: boolean;
  signal?: AbortSignal;
  /** Who asked first. The tries of one user mustn't go on in the name of the next. */
  caller?: symbol;
};

const toResult = (thrown: unknown): FetchRetryResult<never> => {
  const {status, data, isNetworkError} =
    thrown instanceof ApiError ? thrown.response : {isNetworkError: false};
  const errorMessage = (data as {Error?: {Message?: string}} | undefined)?.Error?.Message;
  return {isError: true, isNetworkError, status, data, errorMessage};
};

export const isTrouble = ({status}: {status?: number}) =>
  !status || (status >= 500 && status <= 599);
/** A conflict can be with what an earlier try has made. */
const canBeDone = (failure: {status?: number}) => isTrouble(failure) || failure.status === 409;

/** Calls the service, and again when it gave no answer or was in trouble. Never throws. */
export const fetchRetry = async <Data = unknown>(
  request: ApiRequest,
  options: Options<Data> = {},
): Promise<FetchRetryResult<Data>> => {
  const {tries = 3, delay = 1000, findResult, mayBeDone, signal} = options;
  const {caller = authService.getCaller()} = options;
  let failure: FetchRetryResult<never>;
  try {
    const data = mayBeDone ? await findResult?.() : undefined;
    return data === undefined ? await apiFetch<Data>({data: request, signal}) : {status: 200, data};
  } catch (thrown) {
    failure = toResult(thrown);
    // The request itself stays out of the log: it carries the user's token.
    log(`RequestError: ${request.url} ${failure.status ?? 'no answer'}`);
    if (signal?.aborted || !(thrown instanceof ApiError) || !canBeDone(failure)) {
      return failure;
    }
  }
  if (tries > 1 && isTrouble(failure)) {
    await new Promise(resolve => setTimeout(resolve, delay));
    return caller === authService.getCaller()
      ? fetchRetry(request, {
          ...options,
          caller,
          mayBeDone: true,
          tries: tries - 1,
          delay: delay * 2,
        })
      : failure;
  }
  // The answer to the last try can be lost like any other.
  const data = await findResult?.().catch(() => undefined);
  return data === undefined ? failure : {status: 200, data};
};
