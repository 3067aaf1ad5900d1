import type {UnknownAction} from '@reduxjs/toolkit';
import {call, delay, put, race, select, takeLatest} from 'typed-redux-saga';
import {
  resetAppData,
  resetAppInited,
  signalRDisconnectRequest,
  signalRDisconnectSuccess,
} from '@/core/actions/appActions';
import {logout, logoutSuccess} from '@/core/actions/loginActions';
import {
  closeSessionRequest,
  closeSessionSuccess,
  resetCurrentContent,
} from '@/core/actions/sessionActions';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {authService} from '@/core/services';
import {guarded, putAndWait} from '@/core/store/workflows';
import {forgetPictures} from '@/platform/image';

/** A session or hub that can't be reached must not keep anybody signed in. */
const LONGEST_WAIT = 5000;

function* putAndWaitAWhile(request: UnknownAction, answer: Parameters<typeof putAndWait>[1]) {
  const {isTooLate} = yield* race({
    answer: putAndWait(request, answer),
    isTooLate: delay(LONGEST_WAIT),
  });
  if (isTooLate) {
    throw new Error(`No answer to ${request.type} while logging out`);
  }
}

function* closeOpenSession() {
  if (yield* select(isContentOpenedSelector)) {
    yield* putAndWaitAWhile(closeSessionRequest({skipRedirect: true}), closeSessionSuccess);
  }
}

function* forgetSignIn(isForced = false) {
  yield* call([authService, authService.logout], {isChosen: !isForced});
}

function* forgetSeenPictures() {
  yield* call(forgetPictures);
}

/**
 * Each step is guarded on its own: whatever fails before, the user's data and the sign-in are gone
 * when the app says that nobody is signed in.
 */
function* onLogout({payload}: ReturnType<typeof logout>) {
  const keepIdentity = payload?.keepIdentity ?? false;
  yield* guarded(closeOpenSession)();
  yield* put(resetAppInited());
  yield* guarded(putAndWaitAWhile)(signalRDisconnectRequest(), signalRDisconnectSuccess);
  yield* put(resetAppData());
  if (!keepIdentity) {
    yield* guarded(forgetSeenPictures)();
    yield* guarded(forgetSignIn)(payload?.isForced);
  }
  yield* put(logoutSuccess({keepIdentity}));
}

function* onResetAppData() {
  yield* put(resetCurrentContent());
}

export function* logoutSaga() {
  yield* takeLatest(logout, onLogout);
  yield* takeLatest(resetAppData, onResetAppData);
}
