import {call, select} from 'typed-redux-saga';
import {signalRDisconnectRequest, signalRDisconnectSuccess} from '@/core/actions/appActions';
import {accountRequests} from '@/core/api/accountRequests';
import {forgetReadAhead, readAhead} from '@/core/api/readAhead';
import {videobridgeConfigRequests} from '@/core/api/videobridgeConfigRequests';
import {
  isLogedInSelector,
  isSignalRConnectedSelector,
  tenantSubdomainSelector,
} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';
import {putAndWait} from '@/core/store/workflows';
import {privacyPolicyRequests} from '@/prerequisites/privacyPolicyRequests';
import {sessionsRequestBuilders} from '@/sessions/requests/sessionsRequestBuilders';
import {tenantRequestBuilders} from '@/sessions/requests/tenantRequestBuilders';

/** What a signed-in start reads one after the other until the sessions can be seen. */
const getReadsOfStart = (tenantSubdomain: string) => [
  accountRequests.getUserRequest(),
  accountRequests.getUserTenantPermissionsLevelRequest(),
  tenantRequestBuilders.getTenantSettingsRequest({tenantSubdomain}),
  tenantRequestBuilders.getTenantStorageListRequest(),
  videobridgeConfigRequests.getJitsiConfigRequest(),
  privacyPolicyRequests.checkPrivacyPolicyUpdatesRequest(),
  sessionsRequestBuilders.getSessionApprovalSettingsRequest(),
  sessionsRequestBuilders.getSessionsRequest(),
];

/**
 * Over a slow network each step of the start would wait for its answers anew. So its reads and the hub
 * are under way before its workflows ask for them.
 */
export function* startAhead() {
  const tenantSubdomain = yield* select(tenantSubdomainSelector);
  if ((yield* select(isLogedInSelector)) && tenantSubdomain) {
    yield* call(readAhead, getReadsOfStart(tenantSubdomain));
    yield* call([signalR, signalR.connectAhead], tenantSubdomain);
  }
}

/** The app starts offline after all. */
export function* forgetAhead() {
  yield* call(forgetReadAhead);
  yield* call([signalR, signalR.forgetAhead]);
  if (yield* select(isSignalRConnectedSelector)) {
    // A start in the same process finds the connection of the one before.
    yield* putAndWait(signalRDisconnectRequest(), signalRDisconnectSuccess);
  }
}
