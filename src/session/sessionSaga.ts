import {type Action, isAnyOf} from '@reduxjs/toolkit';
import {fork, put, takeLatest} from 'typed-redux-saga';
import {
  acceptSession,
  acceptSessionByContentId,
  initSessionFailed,
  openSession,
} from '@/core/actions/sessionActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {guarded} from '@/core/store/workflows';
import {navigationSaga} from './navigationSaga';
import {CONTENT_ERROR_MESSAGE} from './sessionMessages';

const isOpening = isAnyOf(openSession, acceptSession, acceptSessionByContentId);

/**
 * Sessions have no workspace yet. Their place says so, and whoever waits for the session hears that
 * it didn't open.
 */
function* showSessionPlace(action: Action) {
  const title = openSession.match(action) ? action.payload.contentName : undefined;
  navigateToRoute(routes.Session, {title});
  yield* put(initSessionFailed({message: CONTENT_ERROR_MESSAGE}));
}

export function* sessionSaga() {
  yield* takeLatest(isOpening, guarded(showSessionPlace));
  yield* fork(navigationSaga);
}
