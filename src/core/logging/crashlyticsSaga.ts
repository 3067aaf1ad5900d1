import {select, takeEvery} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';
import {logoutSuccess, tenantLoginSuccess} from '@/core/actions/loginActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {tenantSubdomainSelector} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {crashReports} from '@/platform/crashReports';
import {crashlyticsError} from './crashlyticsError';

/** Tells whose phone a crash report comes from, and which service it talked to. */
function* identifyUser() {
  const user = yield* select(userSelector);
  const tenantSubdomain = yield* select(tenantSubdomainSelector);
  const config = getGlobalConfig();
  crashReports.setUserId(String(user?.Id ?? ''));
  crashReports.setAttributes({
    TenantSubdomain: tenantSubdomain ?? '',
    ApiHost: config?.apiHost ?? '',
    WebrtcDomain: config?.webrtcDomain ?? '',
    UserEmail: user?.Email ?? '',
    UserName: user?.Name ?? '',
  });
}

export function* crashlyticsSaga() {
  // Also after a log-out: its user is gone from the state by then, and so from the reports.
  yield* takeEvery([tenantLoginSuccess, logoutSuccess], identifyUser);
  yield* takeEvery(appError, ({payload}) => crashlyticsError(payload));
}
