import {call, put, race, select, take, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import * as session from '@/core/actions/sessionActions';
import * as users from '@/core/actions/userActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {guarded, putAndWait} from '@/core/store/workflows';
import {keepNewerChanges} from './keepNewerChanges';

/** Another session may be open by the time that an answer comes. */
function* isOpen(contentId: number) {
  const content = yield* select(contentSelector);
  return content?.contentId === contentId;
}

function* onUserRemoved({payload}: ReturnType<typeof users.removeContentUserSuccess>) {
  const {contentId, userId} = payload.request;
  if (yield* isOpen(contentId)) {
    yield* put(users.changeContentUser({userId, fields: {IsDeleted: true}}));
  }
  signalR.removeUserFromContent(contentId, userId);
  // The hub would lead them out, too, but it may be away.
  if (userId === (yield* select(currentUserIdSelector)) && (yield* isOpen(contentId))) {
    yield* put(session.closeSessionRequest());
  }
}

function* onRoleChanged({payload}: ReturnType<typeof users.changeContentUserRoleSuccess>) {
  const {contentId, userId, role} = payload.request;
  if (yield* isOpen(contentId)) {
    yield* put(users.changeContentUser({userId, fields: {Role: role}}));
  }
}

function* tellFailure({
  payload,
}: ReturnType<typeof users.removeContentUserFailed | typeof users.changeContentUserRoleFailed>) {
  yield* put(addNotification({text: getServiceMessage(payload.error)}));
}

/** The service may have removed the user, and only its answer was lost: then the others don't know yet. */
function* onRemovalFailed(action: ReturnType<typeof users.removeContentUserFailed>) {
  yield* tellFailure(action);
  const {contentId, userId} = action.payload.request;
  if (!(yield* isOpen(contentId))) {
    return;
  }
  const answer = yield* putAndWait(
    session.updateContentDetailsRequest({contentId}),
    session.updateContentDetailsSuccess,
    session.updateContentDetailsFailed,
  );
  const list = yield* select(currentContentUsersSelector);
  const isIn = list.some(({Id, IsDeleted}) => Id === userId && !IsDeleted);
  if (session.updateContentDetailsSuccess.match(answer) && !isIn) {
    signalR.removeUserFromContent(contentId, userId);
  }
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

type ToldByPhone = ReturnType<
  | typeof users.setMobileUser
  | typeof users.updateZoom
  | typeof users.toggleFlash
  | typeof users.updateBatteryLevel
>;

/** A participant's phone may tell its state before `addContentUser` brings the participant's record. */
function* tellAgainOnceKnown(told: ToldByPhone) {
  const isKnown = (state: RootState) =>
    currentContentUsersSelector(state).some(({Id}) => Id === told.payload.userId);
  if (yield* select(isKnown)) {
    return;
  }
  do {
    const {isClosed} = yield* race({
      hasComeSomebody: take([
        users.addContentUser,
        session.getContentSuccess,
        session.updateContentDetailsSuccess,
      ]),
      isClosed: take(session.closeSessionSuccess),
    });
    if (isClosed) {
      return;
    }
  } while (!(yield* select(isKnown)));
  yield* put(told);
}

function* forgetPhones() {
  yield* put(users.eraseUsersProps());
}

export function* contentUsersSaga() {
  yield* takeEvery(
    [session.getContentRequest, session.updateContentDetailsRequest],
    guarded(keepNewerChanges),
  );
  yield* takeEvery(users.removeContentUserSuccess, guarded(onUserRemoved));
  yield* takeEvery(users.changeContentUserRoleSuccess, guarded(onRoleChanged));
  yield* takeEvery(users.removeContentUserFailed, guarded(onRemovalFailed));
  yield* takeEvery(users.changeContentUserRoleFailed, guarded(tellFailure));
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
  yield* takeEvery(
    [users.setMobileUser, users.updateZoom, users.toggleFlash, users.updateBatteryLevel],
    guarded(tellAgainOnceKnown),
  );
  yield* takeEvery(session.closeSessionSuccess, guarded(forgetPhones));
}
