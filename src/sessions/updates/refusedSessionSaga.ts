import {put, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {CallerLeftApiError} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import * as actions from '../state/sessionsActions';

/** The list has put the session back where it was; the user learns why. */
function* tellRefusal({payload}: ReturnType<typeof actions.removeSessionFailed>) {
  if (payload.error instanceof CallerLeftApiError) {
    return;
  }
  yield* put(addNotification({text: getServiceMessage(payload.error)}));
  // Perhaps it was refused because somebody else was faster.
  yield* put(actions.getSessionsRequest({isRefreshing: false}));
}

export function* refusedSessionSaga() {
  yield* takeEvery(
    [actions.removeSessionFailed, actions.exitSessionFailed, actions.activateContentFailed],
    tellRefusal,
  );
}
