import type {Action, UnknownAction} from '@reduxjs/toolkit';
import {all, put, take} from 'typed-redux-saga';
import type {RequestFailure, RequestResult} from '@/core/actions/createRequestActions';

type Answer<Request, Data> =
  {isSuccess: true; data: Data} | {isSuccess: false; failure: RequestFailure<Request>};

/**
 * Puts a "_REQUEST" action and gives the answer to this very request: others may ask by the same
 * name at the same time, for another session or once more.
 */
export function* askService<Request, Data>(
  request: Action<string> & {payload: Request},
  success: {match(action: Action): action is Action & {payload: RequestResult<Request, Data>}},
) {
  const failedType = request.type.replace(/_REQUEST$/, '_FAILED');
  const isAnswer = (action: Action) =>
    (success.match(action) || action.type === failedType) &&
    (action as UnknownAction & {payload: {request: unknown}}).payload.request === request.payload;
  // The wait is in place before the request goes out.
  const {answer} = yield* all({answer: take(isAnswer), request: put(request)});
  const result: Answer<Request, Data> = success.match(answer)
    ? {isSuccess: true, data: answer.payload.response.data}
    : {isSuccess: false, failure: (answer as UnknownAction).payload as RequestFailure<Request>};
  return result;
}
