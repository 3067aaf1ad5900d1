import {call, put, select} from 'typed-redux-saga';
import {logout, logoutSuccess} from '@/core/actions/loginActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {pingService} from '@/core/api/pingService';
import {askUser} from '@/core/helpers/askUser';
import {mayLoseWaitingWork} from '@/core/helpers/mayLoseWaitingWork';
import {OFFLINE_LINKING_HEADER, OFFLINE_LINKING_MESSAGE} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isLogedInSelector, isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {putAndWait} from '@/core/store/workflows';
import {showAlert} from '@/platform/alert';
import type {Payload, TriggerHandler} from '@/session/destinations/destinationTypes';

/** Gives whether the user is signed out. Without the service they couldn't sign in again. */
function* signOutForInvitation() {
  if ((yield* select(isOfflineModeSelector)) || !(yield* pingService())) {
    yield* call(showAlert, OFFLINE_LINKING_HEADER, OFFLINE_LINKING_MESSAGE);
    return false;
  }
  const isWanted = yield* call(askUser, {
    title: 'Log out',
    message: 'This invitation signs you out. Continue?',
  });
  if (!isWanted || !(yield* call(mayLoseWaitingWork, yield* select()))) {
    return false;
  }
  yield* put(discardWaitingWork());
  yield* putAndWait(logout(), logoutSuccess);
  return true;
}

export const loginWithInviteExternalTrigger: TriggerHandler = function* (trigger) {
  const {token, subdomain} = trigger.payload as Payload;
  if (!(yield* select(isLogedInSelector)) || (yield* signOutForInvitation())) {
    yield* call(navigateToRoute, routes.LoginWithInvite, {token, subdomain});
  }
  return undefined;
};
