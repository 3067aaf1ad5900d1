import {put, takeLatest} from 'typed-redux-saga';
import {
  logout,
  logoutSuccess,
  switchTenant,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import {guarded, putAndWait} from '@/core/store/workflows';

/** The sign-in at the identity server stays, so the other tenant opens without a new one. */
function* onSwitchTenant({payload}: ReturnType<typeof switchTenant>) {
  const loggedOut = yield* putAndWait(logout({keepIdentity: true}), logoutSuccess);
  // A plain log-out that came in between has removed the sign-in; then there is nothing to go on with.
  if (loggedOut.payload.keepIdentity) {
    const {tenantSubdomain} = payload;
    yield* put(tenantLoginRequest({type: TenantLoginType.TenantLogin, tenantSubdomain}));
  }
}

export function* switchTenantSaga() {
  yield* takeLatest(switchTenant, guarded(onSwitchTenant));
}
