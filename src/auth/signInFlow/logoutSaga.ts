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
import {deleteFolderInChache, deleteFolderInDocuments, FolderNames} from '@/core/files/folders';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {authService} from '@/core/services';
import {saveWithoutLeftovers} from '@/core/store/saveState';
import {guarded, putAndWait} from '@/core/store/workflows';
import {forgetPictures} from '@/platform/image';
import {stateDatabase} from '@/platform/stateDatabase';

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

function* forgetSignIn(isForced?: boolean) {
  yield* call([authService, authService.logout], {isForced});
}

/** All that was kept so that it needn't be loaded again. What waits for its upload stays. */
const removeSeenMedia = () =>
  Promise.all([
    forgetPictures(),
    deleteFolderInDocuments(FolderNames.BackupMedia),
    ...[FolderNames.BackupMediaTemp, FolderNames.Background, FolderNames.Banner].map(
      deleteFolderInChache,
    ),
  ]);

function* forgetSeenMedia() {
  yield* call(removeSeenMedia);
}

function* forgetStoredState() {
  if (yield* call(saveWithoutLeftovers)) {
    yield* call(stateDatabase.removeTraces);
  }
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
  yield* guarded(forgetSeenMedia)();
  if (!keepIdentity) {
    yield* guarded(forgetSignIn)(payload?.isForced);
  }
  yield* put(logoutSuccess({keepIdentity}));
  yield* guarded(forgetStoredState)();
}

function* onResetAppData() {
  yield* put(resetCurrentContent());
}

export function* logoutSaga() {
  yield* takeLatest(logout, onLogout);
  yield* takeLatest(resetAppData, onResetAppData);
}
