import {put, select, takeLatest} from 'typed-redux-saga';
import {tenantLoginSuccess} from '@/core/actions/loginActions';
import {externalTriggerSelector} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {openAppPrerequisites} from '@/shell/prerequisites/appPrerequisitesActions';
import {externalTriggerHandler} from '@/shell/triggers/externalTriggerHandler';

/** Signed in: first the pages that must be dealt with, else the link or push that waits. */
function* onTenantLoginSuccess({payload}: ReturnType<typeof tenantLoginSuccess>) {
  const trigger = yield* select(externalTriggerSelector);
  if (payload.isAppPrerequisitesRequired) {
    yield* put(openAppPrerequisites());
  } else if (trigger) {
    yield* externalTriggerHandler(trigger);
  }
}

export function* afterLoginSaga() {
  yield* takeLatest(tenantLoginSuccess, guarded(onTenantLoginSuccess));
}
