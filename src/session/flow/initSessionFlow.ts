import type {Action} from '@reduxjs/toolkit';
import {call, cancel, delay, fork, put, race, select, take} from 'typed-redux-saga';
import {initApp} from '@/core/actions/appActions';
import {logout} from '@/core/actions/loginActions';
import {
  acceptSession,
  acceptSessionByContentId,
  closeSessionRequest,
  initSessionFailed,
  openSession,
} from '@/core/actions/sessionActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {type CloseParams, closeSessionHandler, finishClose} from './closeSessionHandler';
import type {OpenAction} from './openParams';
import {endAnsweredCall, initSessionHandler, offerRunningCall} from './openSessionHandler';

/** After a close with `skipRedirect` the next session opens at once, or never. */
const LONGEST_PAUSE_ON_SCREEN = 2_000;

const beginnings = [openSession, acceptSession, acceptSessionByContentId, closeSessionRequest];
const ends = [closeSessionRequest, logout, initApp];

/** The log-out shows other screens itself. */
const toCloseParams = (end: Action): CloseParams =>
  closeSessionRequest.match(end) ? (end.payload ?? {}) : {skipRedirect: true};

/** From the tap on a session until something ends it. Gives how it is to be closed. */
function* stayInSession(action: OpenAction) {
  const {failure, end} = yield* race({failure: initSessionHandler(action), end: take(ends)});
  if (end) {
    endAnsweredCall(action);
    // `openSessionAndWait` may wait for this session.
    yield* put(initSessionFailed({}));
    return toCloseParams(end);
  }
  if (failure) {
    return failure;
  }
  const offer = yield* fork(guarded(offerRunningCall), action);
  const laterEnd = yield* take(ends);
  yield* cancel(offer);
  // The user may have taken the phone's call, and then not joined.
  endAnsweredCall(action);
  return toCloseParams(laterEnd);
}

/** A session's screen without a session would show for ever that something loads. */
function* takeBeginning(isScreenLeftEmpty: boolean) {
  if (isScreenLeftEmpty) {
    const {action} = yield* race({
      action: take(beginnings),
      isForgotten: delay(LONGEST_PAUSE_ON_SCREEN),
    });
    if (action) {
      return action;
    }
    if (yield* select(isLogedInSelector)) {
      yield* call(navigateToRoute, routes.AppOutsideSession);
    }
  }
  return yield* take(beginnings);
}

/**
 * One session at a time is opened, lived in and closed, in this order. An `openSession` that
 * comes meanwhile is dropped: `closeSession` first ends the present one.
 */
export function* initSessionFlow() {
  let params: CloseParams = {};
  while (true) {
    const action = yield* takeBeginning(Boolean(params.skipRedirect));
    if (closeSessionRequest.match(action)) {
      params = action.payload ?? {};
      yield* finishClose(params);
    } else {
      params = yield* stayInSession(action);
      yield* closeSessionHandler(params);
    }
  }
}
