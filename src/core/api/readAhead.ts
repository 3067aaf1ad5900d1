import {authService} from '@/core/services';
import {ApiConnectionError, CallerLeftApiError} from './apiErrors';
import {apiFetch} from './apiFetch';
import type {ApiRequest, ApiResponse} from './apiTypes';
import {withinTime} from './withinTime';

/** An older answer may no longer be true. */
const LONGEST_USE = 30_000;

type EarlyCall = {answer: Promise<ApiResponse>; caller: symbol; sentAt: number};

/** Reads that `fetchOnce` hasn't asked for yet. */
const earlyCalls = new Map<string, EarlyCall>();

const getKey = ({url, params}: ApiRequest) => JSON.stringify([url, params]);

const isRead = ({method = 'get'}: ApiRequest) => method.toLowerCase() === 'get';

/** Sends reads that will surely be asked for: over a slow network their answers come side by side. */
export const readAhead = (requests: ApiRequest[]) => {
  for (const request of requests.filter(isRead)) {
    // Without a limit: no caller waits yet, and it may have to wait for a new token first.
    const answer = apiFetch({data: {...request, timeLimit: undefined}});
    answer.catch(() => undefined); // `fetchOnce` passes a failure on
    earlyCalls.set(getKey(request), {
      answer,
      caller: authService.getCaller(),
      sentAt: Date.now(),
    });
  }
};

export const forgetReadAhead = () => earlyCalls.clear();

/** As `apiFetch`, unless the same read is under way for the same user already; that serves once. */
export const fetchOnce = (request: ApiRequest): Promise<ApiResponse> => {
  const key = getKey(request);
  const early = isRead(request) ? earlyCalls.get(key) : undefined;
  earlyCalls.delete(key);
  const isGood =
    early?.caller === authService.getCaller() && Date.now() - early.sentAt < LONGEST_USE;
  if (!early || !isGood) {
    return apiFetch({data: request});
  }
  const answer = early.answer.catch(error => {
    // The network may be better by now.
    if (error instanceof ApiConnectionError && !(error instanceof CallerLeftApiError)) {
      return apiFetch({data: request});
    }
    throw error;
  });
  const {timeLimit} = request;
  return timeLimit ? withinTime({timeLimit}, () => answer) : answer;
};
