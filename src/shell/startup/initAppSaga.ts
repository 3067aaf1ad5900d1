import {call, put, select, takeLatest} from 'typed-redux-saga';
import {isUserRefused} from '@/auth/signInFlow/loadFailures';
import {
  cleanExternalTrigger,
  identifyAppSuccess,
  initAppSuccess,
  setExternalTrigger,
} from '@/core/actions/appActions';
import {
  logout,
  logoutSuccess,
  TenantLoginType,
  tenantLoginFailed,
  tenantLoginRequest,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';
import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {externalTriggerHandler} from '../triggers/externalTriggerHandler';
import {getInitialExternalTrigger} from '../triggers/getInitialExternalTrigger';

/**
 * Leads from the loading screen into the app. What started the app waits in the state until a
 * restored sign-in is complete; without a sign-in it is dealt with at once, since an invitation signs
 * in by itself.
 */
function* onIdentifyAppSuccess() {
  yield* put(cleanExternalTrigger());
  const isLoggedIn = yield* select(isLogedInSelector);
  const trigger = yield* call(getInitialExternalTrigger);
  yield* put(setExternalTrigger(trigger));
  if (isLoggedIn) {
    const type = TenantLoginType.RestoreTenantLogin;
    const answer = yield* putAndWait(
      tenantLoginRequest({type, tenantSubdomain: null}),
      tenantLoginSuccess,
      tenantLoginFailed,
      logout,
    );
    if (!tenantLoginFailed.match(answer)) {
      return;
    }
    if (isUserRefused(answer.payload.error)) {
      // Nobody may find on this phone what the user can't open any more.
      yield* putAndWait(logout({isForced: true}), logoutSuccess);
    }
  } else {
    yield* put(initAppSuccess());
  }
  if (trigger) {
    yield* externalTriggerHandler(trigger);
  }
}

export function* initAppSaga() {
  yield* takeLatest(identifyAppSuccess, guarded(onIdentifyAppSuccess));
}
