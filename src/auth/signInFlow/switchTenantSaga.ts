import {put, select, takeLatest} from 'typed-redux-saga';
import {
  logout,
  logoutSuccess,
  switchTenant,
  switchTenantFailed,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {pingService} from '@/core/api/pingService';
import {UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK} from '@/core/messages';
import {hasWaitingWorkSelector} from '@/core/selectors/queuesSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';

/**
 * The sign-in at the identity server stays, so the other tenant opens without a new one. Over a line that
 * brings nothing it wouldn't open, and this one would be gone.
 */
function* onSwitchTenant({payload}: ReturnType<typeof switchTenant>) {
  // `useLosingWorkGuard` has asked, but discards nothing while its user is signed in.
  const isWorkGivenUp = yield* select(hasWaitingWorkSelector);
  if (!(yield* pingService())) {
    yield* put(switchTenantFailed());
    yield* put(addNotification({text: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK}));
    return;
  }
  const loggedOut = yield* putAndWait(logout({keepIdentity: true}), logoutSuccess);
  if (isWorkGivenUp) {
    yield* put(discardWaitingWork());
  }
  // A plain log-out that came in between has removed the sign-in; then there is nothing to go on with.
  if (loggedOut.payload.keepIdentity) {
    const {tenantSubdomain} = payload;
    yield* put(tenantLoginRequest({type: TenantLoginType.TenantLogin, tenantSubdomain}));
  }
}

export function* switchTenantSaga() {
  yield* takeLatest(switchTenant, guarded(onSwitchTenant));
}
