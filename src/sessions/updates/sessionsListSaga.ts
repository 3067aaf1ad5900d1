import {call, fork, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {initAppData, resetAppData} from '@/core/actions/appActions';
import {acceptInviteSuccess} from '@/core/actions/notificationActions';
import {isBillingEnabledSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded, putAndWait} from '@/core/store/workflows';
import {showLockedSessionAlert} from '../lockedSessionAlert';
import {sessionListMapper} from '../state/sessionMapper';
import * as actions from '../state/sessionsActions';
import {sessionsListSelector, sessionsSettingsSelector} from '../state/sessionsSelectors';
import {keepUnchanged} from './keepUnchanged';
import {liveSessionsSaga} from './liveSessionsSaga';
import {refusedSessionSaga} from './refusedSessionSaga';

function* loadSessions(isRefreshing: boolean) {
  yield* put(actions.getSessionApprovalSettingsRequest());
  yield* put(actions.getSessionsRequest({isRefreshing}));
}

/** What a tap on a session does depends on the user and on the tenant's limits. */
function* showSessions({payload}: ReturnType<typeof actions.getSessionsSuccess>) {
  const userId = yield* select(currentUserIdSelector);
  const isBillingEnabled = yield* select(isBillingEnabledSelector);
  const {SingleSessionActivationsLimit} = yield* select(sessionsSettingsSelector);
  const sessions = sessionListMapper(
    payload.response.data,
    userId,
    isBillingEnabled,
    SingleSessionActivationsLimit,
  );
  const known = yield* select(sessionsListSelector);
  yield* put(actions.setSessions(keepUnchanged(known, sessions)));
}

/** An invitation can lead to a session that has run out: then say who can open it again. */
function* explainLockedSession({payload}: ReturnType<typeof acceptInviteSuccess>) {
  // A list that is asked for anew ends the older one as failed.
  const answer = yield* putAndWait(
    actions.updateSessions(),
    actions.getSessionsSuccess,
    resetAppData,
  );
  if (actions.getSessionsSuccess.match(answer)) {
    const {ContentId} = payload.response.data;
    const session = answer.payload.response.data.find(({Id}) => Id === ContentId);
    if (session && !session.IsActive) {
      yield* call(showLockedSessionAlert, session.Description, session.Owner.Name);
    }
  }
}

/** Keeps the list of sessions up to date and tells the other participants who has gone. */
export function* sessionsListSaga() {
  yield* takeLatest(initAppData, () => loadSessions(false));
  yield* takeLatest(actions.updateSessions, () => loadSessions(true));
  yield* takeLatest(actions.getSessionsSuccess, guarded(showSessions));
  yield* takeLatest(acceptInviteSuccess, guarded(explainLockedSession));
  yield* takeEvery(actions.removeSessionSuccess, ({payload}) => {
    signalR.notifyContentDeleted(payload.request.sessionId);
  });
  yield* takeEvery(actions.exitSessionSuccess, ({payload}) => {
    signalR.notifyContentLeft(payload.request.sessionId);
  });
  yield* takeEvery(actions.activateContentSuccess, function* () {
    yield* put(actions.updateSessions());
  });
  yield* fork(refusedSessionSaga);
  yield* fork(liveSessionsSaga);
}
