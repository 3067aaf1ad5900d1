import {
  ApiConnectionError,
  ApiError,
  getServiceWords,
  SignInRefusedApiError,
} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest, ApiResponse} from '@/core/api/apiTypes';
import {log} from '@/core/logging/log';
import {authService} from '@/core/services';
import {createPauses} from './pauses';
import {timeLimits} from './timeLimits';
import {withinTime} from './withinTime';

type Failure = {
  isError: true;
  /** One of the `ApiError` kinds, unless the call couldn't even be made. */
  error: unknown;
  /** No answer came. */
  isNetworkError: boolean;
  status?: number;
  data?: unknown;
  /** The service's own words. */
  errorMessage?: string;
  /** When a call was sent that the service may have carried out, or still will. */
  sentAt?: number;
};

export type FetchRetryResult<Data = unknown> =
  | (ApiResponse<Data> & {isError?: false; isNetworkError?: false; errorMessage?: undefined})
  | Failure;

type Options<Data> = {
  /** How often it may be sent. With 0 its result is only looked for. */
  tries?: number;
  /** Before the second try, in milliseconds; doubled for each further one. */
  delay?: number;
  /**
   * For calls that create something. An answer can be lost after the service has acted, or before it
   * does: so this looks for what was made of a call of that moment, and only what surely wasn't made is
   * sent again.
   */
  findResult?: (sentAt: number) => Promise<Data | undefined>;
  /** Of an earlier failure. */
  sentAt?: number;
  /** The caller asks again by itself, and doesn't wait until the outcome is known. */
  comesBack?: boolean;
  signal?: AbortSignal;
};

type Outcome = {isNetworkError?: boolean; status?: number};

export const isTrouble = ({isNetworkError, status = 0}: Outcome) =>
  isNetworkError || (status >= 500 && status <= 599);
/** Without an answer nobody knows whether the service acts, and a gateway doesn't either. */
const isUnheard = ({isNetworkError, status}: Outcome) =>
  isNetworkError || status === 502 || status === 504;

/** An expired sign-in, a request that came too slowly, too many at once: no fault of what was sent. */
const passingStatuses: (number | undefined)[] = [SignInRefusedApiError.StatusCode, 408, 429];

/** The same call can succeed later, without anybody changing it. */
export const canSucceedLater = (failure: Outcome) =>
  isUnheard(failure) || passingStatuses.includes(failure.status);

/**
 * Whether the service can still be at work on a call of that moment. A phone's clock can be put back: then
 * a moment that has yet to come says no more than one long ago.
 */
export const mayStillAct = ({timeLimit = 0}: ApiRequest, sentAt = 0) =>
  Math.abs(Date.now() - sentAt) < Math.max(timeLimits.work, timeLimit);

const toFailure = (error: unknown, sentAt?: number): Failure => {
  const {status, data, isNetworkError} =
    error instanceof ApiError ? error.response : {isNetworkError: false};
  const errorMessage = getServiceWords(data);
  return {isError: true, error, isNetworkError, status, data, errorMessage, sentAt};
};

const send = async <Data>(
  request: ApiRequest,
  signal?: AbortSignal,
): Promise<FetchRetryResult<Data>> => {
  const sentAt = Date.now();
  try {
    return await apiFetch<Data>({data: request, signal});
  } catch (thrown) {
    const failure = toFailure(thrown);
    // The request itself stays out of the log: it carries the user's token.
    log(`RequestError: ${request.url} ${failure.status ?? 'no answer'}`);
    // A conflict can be with what an earlier try has made.
    return isTrouble(failure) || failure.status === 409 ? {...failure, sentAt} : failure;
  }
};

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** Calls the service, and again when it gave no answer or was in trouble. Never throws. */
export const fetchRetry = async <Data = unknown>(
  request: ApiRequest,
  {tries = 3, delay = 1000, findResult, comesBack, signal, ...given}: Options<Data> = {},
): Promise<FetchRetryResult<Data>> => {
  // The tries of one user mustn't go on in the name of the next.
  const caller = authService.getCaller();
  const isLeft = () => signal?.aborted || caller !== authService.getCaller();

  /** Gives what was made; or the failure as it is, but without `sentAt` when surely nothing was. */
  const look = async (find: NonNullable<typeof findResult>, sentAt: number, failure: Failure) => {
    const unknown = toFailure(new ApiConnectionError(), sentAt);
    const pauses = createPauses(delay, 4 * delay);
    while (true) {
      // A service that has answered is through with it.
      const isOver = !isUnheard(failure) || !mayStillAct(request, sentAt);
      try {
        const data = await withinTime({timeLimit: timeLimits.work, signal}, () => find(sentAt));
        if (data !== undefined) {
          return {status: 200, data};
        }
        if (isOver) {
          return {...failure, sentAt: undefined};
        }
      } catch (thrown) {
        const refusal = toFailure(thrown);
        if (!isTrouble(refusal)) {
          return canSucceedLater(refusal) ? {...refusal, sentAt} : refusal;
        }
        if (isOver) {
          return unknown;
        }
      }
      if (comesBack || isLeft()) {
        return unknown;
      }
      await wait(pauses.next());
    }
  };

  let result: FetchRetryResult<Data> = toFailure(new ApiConnectionError(), given.sentAt);
  for (let sent = 0; ; sent += 1) {
    if (findResult && result.sentAt !== undefined) {
      result = await look(findResult, result.sentAt, result);
      if (!result.isError || result.sentAt !== undefined) {
        return result;
      }
    }
    if (sent >= tries || !isTrouble(result)) {
      return result;
    }
    result = await send(request, signal);
    const isLast = sent + 1 >= tries && !findResult;
    if (!result.isError || result.sentAt === undefined || isLast || isLeft()) {
      return result;
    }
    await wait(delay * 2 ** sent);
  }
};
