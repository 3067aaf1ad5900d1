import {call, put, select, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {closeSessionSuccess, updateContentDetailsSuccess} from '@/core/actions/sessionActions';
import * as users from '@/core/actions/userActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {guarded} from '@/core/store/workflows';

/** The answer may come when another session is open. */
function* onSessionRead({payload}: ReturnType<typeof updateContentDetailsSuccess>) {
  const content = yield* select(contentSelector);
  if (content?.contentId === payload.request.contentId) {
    yield* put(users.setContentUsers(payload.response.data.Users ?? []));
  }
}

function* tellOthersOfRemoval({payload}: ReturnType<typeof users.removeContentUserSuccess>) {
  const {contentId, userId} = payload.request;
  yield* call(signalR.removeUserFromContent, contentId, userId);
}

function* tellFailure({
  payload,
}: ReturnType<typeof users.removeContentUserFailed | typeof users.changeContentUserRoleFailed>) {
  yield* put(addNotification({text: getServiceMessage(payload.error)}));
}

function* tellThatUserLeft() {
  yield* put(addNotification({text: 'User has left'}));
}

/** Asks the phone of a participant in the open session. */
const askPhone = <Payload extends {userId: number}>(
  ask: (contentId: number, payload: Payload) => void,
) =>
  guarded(function* ({payload}: {payload: Payload}) {
    const content = yield* select(contentSelector);
    if (content) {
      yield* call(ask, content.contentId, payload);
    }
  });

function* forgetPhones() {
  yield* put(users.eraseUsersProps());
}

export function* contentUsersSaga() {
  yield* takeEvery(updateContentDetailsSuccess, guarded(onSessionRead));
  yield* takeEvery(users.removeContentUserSuccess, guarded(tellOthersOfRemoval));
  yield* takeEvery(
    [users.removeContentUserFailed, users.changeContentUserRoleFailed],
    guarded(tellFailure),
  );
  yield* takeEvery(users.removeContentUserSignalr, guarded(tellThatUserLeft));
  yield* takeEvery(
    users.notifyToggleFlash,
    askPhone((contentId, {userId, value}: {userId: number; value: boolean}) =>
      signalR.toggleFlash(contentId, userId, value),
    ),
  );
  yield* takeEvery(
    users.notifyZoomIn,
    askPhone((contentId, {userId}) => signalR.zoomIn(contentId, userId)),
  );
  yield* takeEvery(
    users.notifyZoomOut,
    askPhone((contentId, {userId}) => signalR.zoomOut(contentId, userId)),
  );
  yield* takeEvery(closeSessionSuccess, guarded(forgetPhones));
}
