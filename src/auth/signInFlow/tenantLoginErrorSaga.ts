import {call, put, takeLatest} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';
import {tenantLoginFailed} from '@/core/actions/loginActions';
import {ApiError, ApiServerError, TenantRequiresMfaApiError} from '@/core/api/apiErrors';
import {APP_DEFAULT_ERROR_MESSAGE, LOGIN_ERROR_HEADER} from '@/core/messages';
import {replaceStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {configService} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {showAlert} from '@/platform/alert';
import {links} from '@/platform/links';

const MFA_PAGE = '/Manage/TwoFactorAuthentication';

/** The second factor is set up in the browser; then the user signs in again from the start. */
const openMfaSettings = async () => {
  replaceStack(routes.Home);
  const {authUrl} = await configService.get();
  await links.open(`${authUrl}${MFA_PAGE}`);
};

const showMfaSettings = ({message}: Error) =>
  showAlert(LOGIN_ERROR_HEADER, message, [
    {text: 'Cancel', style: 'cancel'},
    {text: 'Setup', onPress: openMfaSettings},
  ]);

function* onTenantLoginFailed({payload: {error}}: ReturnType<typeof tenantLoginFailed>) {
  if (error instanceof TenantRequiresMfaApiError) {
    yield* call(showMfaSettings, error);
  } else if (error instanceof ApiError && !(error instanceof ApiServerError)) {
    // Not the service's words: each kind of refusal says here what it means for the whole tenant.
    yield* call(showAlert, LOGIN_ERROR_HEADER, error.message);
  } else {
    yield* put(appError({name: LOGIN_ERROR_HEADER, message: error.message}));
    yield* call(showAlert, LOGIN_ERROR_HEADER, APP_DEFAULT_ERROR_MESSAGE);
  }
}

export function* tenantLoginErrorSaga() {
  yield* takeLatest(tenantLoginFailed, guarded(onTenantLoginFailed));
}
