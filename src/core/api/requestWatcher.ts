import type {Action} from '@reduxjs/toolkit';
import {call, put, race, take, takeEvery} from 'typed-redux-saga';
import {appError, resetAppData} from '@/core/actions/appActions';
import {isRenewedRead, isSessionRead} from '@/core/actions/createRequestActions';
import {logout} from '@/core/actions/loginActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {log} from '@/core/logging/log';
import {guarded, toError} from '@/core/store/workflows';
import {ApiError, type ApiErrorResponse, CallerLeftApiError} from './apiErrors';
import {getBuilderName} from './getBuilderName';
import {fetchOnce} from './readAhead';
import {requestTable} from './requestTable';

type RequestAction = Action<string> & {payload?: unknown};

const ENDING = /_REQUEST$/;

const isRequest = (action: Action): action is RequestAction => ENDING.test(action.type);

/**
 * Asynchronous from its first step: the answer always comes after the turn of the request, so that
 * a workflow can put a request and then wait.
 */
const sendRequest = async ({type, payload}: RequestAction) => {
  const name = getBuilderName(type);
  const build = requestTable[name];
  if (!build) {
    throw new Error(`No call is named ${name}`);
  }
  return fetchOnce(build(payload));
};

const isServerError = ({status = 0}: ApiErrorResponse) => status >= 500 && status <= 599;

function* answerFailure({type, payload}: RequestAction, error: Error) {
  const response = error instanceof ApiError ? error.response : undefined;
  if (!response) {
    // The call couldn't be made, or its answer not be read: only this line reports it.
    yield* put(appError({name: error.name, message: `${type}: ${error.message}`}));
  } else if (isServerError(response)) {
    const {status, isNetworkError, data} = response;
    log(`${type}: ${JSON.stringify({status, isNetworkError, data})}`);
    yield* put(appError({name: 'Server error', message: type}));
  }
  yield* put({
    type: type.replace(ENDING, '_FAILED'),
    payload: {request: payload, response, error},
  });
}

/**
 * A request counts as not answered as soon as its user signs out: a later answer would fill the emptied state
 * again, for the next user to find. This happens at the log-out, so that the reset that follows also clears
 * what the failure puts into the state. A session's data are dropped in the same way when another session
 * takes its place, and a renewed read when the same is asked again: the older answer can come last.
 */
function* sendForUser(action: RequestAction) {
  const ends = [
    logout.type,
    resetAppData.type,
    ...(isSessionRead(action) ? [resetCurrentContent.type] : []),
    ...(isRenewedRead(action) ? [action.type] : []),
  ];
  const {response} = yield* race({response: call(sendRequest, action), isLeft: take(ends)});
  if (!response) {
    throw new CallerLeftApiError();
  }
  return response;
}

function* answer(action: RequestAction) {
  const {type, payload} = action;
  try {
    const response = yield* sendForUser(action);
    // Fails when a reducer can't read the answer: then no workflow has seen it.
    yield* put({type: type.replace(ENDING, '_SUCCESS'), payload: {request: payload, response}});
  } catch (thrown) {
    yield* call(answerFailure, action, toError(thrown));
  }
}

/** Sends what features ask for with a "_REQUEST" action, side by side, and puts the answers. */
export function* watchRequest() {
  yield* takeEvery(isRequest, guarded(answer));
}
