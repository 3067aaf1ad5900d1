import {select, take} from 'typed-redux-saga';
import {initAppSuccess} from '@/core/actions/appActions';
import {
  logout,
  logoutSuccess,
  tenantLoginFailed,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';
import {isInitializingAppSelector} from '@/core/selectors/appSettingsSelectors';
import {closeAppPrerequisites} from '@/prerequisites/appPrerequisitesActions';
import {appPrerequisitesQueueSelector} from '@/prerequisites/appPrerequisitesSelectors';

/**
 * A push or link can come while the app is still starting or a page must be dealt with first. It
 * must neither get lost there nor lead past that page. False: the user signed out at that page, and
 * the next one must not be led there.
 */
export function* waitUntilReady() {
  while (true) {
    if (yield* select(isInitializingAppSelector)) {
      yield* take([initAppSuccess, tenantLoginSuccess, tenantLoginFailed, logoutSuccess]);
    } else if ((yield* select(appPrerequisitesQueueSelector)).length > 0) {
      if (logout.match(yield* take([closeAppPrerequisites, logout]))) {
        return false;
      }
    } else {
      return true;
    }
  }
}
