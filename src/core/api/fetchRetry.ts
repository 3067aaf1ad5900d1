import {ApiError, getServiceWords, SignInRefusedApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest, ApiResponse} from '@/core/api/apiTypes';
import {log} from '@/core/logging/log';
import {authService} from '@/core/services';
import {createPauses} from './pauses';
import {timeLimits} from './timeLimits';
import {withinTime} from './withinTime';

type Failure = {
  isError: true;
  /** No answer came. */
  isNetworkError: boolean;
  status?: number;
  data?: unknown;
  /** The service's own words. */
  errorMessage?: string;
  /** The service may have done what was sent at this moment, or still do it. */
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
   * does: so this looks for what was made, and the call isn't repeated until it surely wasn't.
   */
  findResult?: () => Promise<Data | undefined>;
  /** Of an earlier failure. */
  sentAt?: number;
  /** The caller asks again by itself, and doesn't wait until the outcome is known. */
  comesBack?: boolean;
  signal?: AbortSignal;
};

export const isTrouble = ({status}: {status?: number}) =>
  !status || (status >= 500 && status <= 599);
/** Without an answer nobody knows whether the service acts, and a gateway doesn't either. */
const isUnheard = ({status}: {status?: number}) => !status || status === 502 || status === 504;

const unheard = (sentAt?: number): Failure => ({isError: true, isNetworkError: true, sentAt});

/** Nothing speaks against what was sent. Whoever has a network, or signs in again, can send it. */
export const canSucceedLater = (failure: {status?: number}) =>
  isUnheard(failure) || failure.status === SignInRefusedApiError.StatusCode;

/** Whether the service can still be at work on a call of that moment. */
export const mayStillAct = ({timeLimit = 0}: ApiRequest, sentAt = 0) =>
  Date.now() < sentAt + Math.max(timeLimits.work, timeLimit);

const toFailure = (thrown: unknown): Failure => {
  const {status, data, isNetworkError} =
    thrown instanceof ApiError ? thrown.response : {isNetworkError: false};
  return {isError: true, isNetworkError, status, data, errorMessage: getServiceWords(data)};
};

const send = async <Data>(
  request: ApiRequest,
  signal?: AbortSignal,
): Promise<FetchRetryResult<Data>> => {
  const now = Date.now();
  try {
    return await apiFetch<Data>({data: request, signal});
  } catch (thrown) {
    const failure = toFailure(thrown);
    // The request itself stays out of the log: it carries the user's token.
    log(`RequestError: ${request.url} ${failure.status ?? 'no answer'}`);
    if (!(thrown instanceof ApiError)) {
      return failure;
    }
    if (isUnheard(failure)) {
      return {...failure, sentAt: now};
    }
    // The service is through with it. A conflict can be with what an earlier try has made.
    return isTrouble(failure) || failure.status === 409 ? {...failure, sentAt: 0} : failure;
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
  const look = async (find: () => Promise<Data | undefined>, failure: Failure) => {
    const pauses = createPauses(delay, 4 * delay);
    while (true) {
      const isOver = !mayStillAct(request, failure.sentAt);
      try {
        const data = await withinTime({timeLimit: timeLimits.work, signal}, find);
        if (data !== undefined) {
          return {status: 200, data};
        }
        if (isOver) {
          return {...failure, sentAt: undefined};
        }
      } catch (thrown) {
        const refusal = toFailure(thrown);
        if (!isTrouble(refusal)) {
          return canSucceedLater(refusal) ? {...refusal, sentAt: failure.sentAt} : refusal;
        }
        if (isOver) {
          return unheard(failure.sentAt);
        }
      }
      if (comesBack || isLeft()) {
        return unheard(failure.sentAt);
      }
      await wait(pauses.next());
    }
  };

  let result: FetchRetryResult<Data> = unheard(given.sentAt);
  for (let sent = 0; ; sent += 1) {
    if (findResult && result.sentAt !== undefined) {
      result = await look(findResult, result);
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
