import {put, select, takeLatest} from 'typed-redux-saga';
import {callExternalTriggerHandler} from '@/core/actions/appActions';
import {tenantLoginSuccess} from '@/core/actions/loginActions';
import {externalTriggerSelector} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {openAppPrerequisites} from '@/prerequisites/appPrerequisitesActions';

/** Signed in: first the pages that must be dealt with, else the link or push that waits. */
function* onTenantLoginSuccess({payload}: ReturnType<typeof tenantLoginSuccess>) {
  const trigger = yield* select(externalTriggerSelector);
  if (payload.isAppPrerequisitesRequired) {
    yield* put(openAppPrerequisites());
  } else if (trigger) {
    yield* put(callExternalTriggerHandler(trigger));
  }
}

export function* afterLoginSaga() {
  yield* takeLatest(tenantLoginSuccess, guarded(onTenantLoginSuccess));
}
