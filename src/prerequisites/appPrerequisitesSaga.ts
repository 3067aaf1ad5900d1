import {call, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {callExternalTriggerHandler} from '@/core/actions/appActions';
import {logout} from '@/core/actions/loginActions';
import {acceptSessionByContentId} from '@/core/actions/sessionActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  externalTriggerSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {showAlert} from '@/platform/alert';
import {
  AppPrerequisitesPages,
  acceptPrivacyPolicyFailed,
  acceptPrivacyPolicyRequest,
  acceptPrivacyPolicySuccess,
  closeAppPrerequisites,
  openAppPrerequisites,
  removeFromAppPrerequisitesQueue,
} from './appPrerequisitesActions';

/** After the last page the user is back at work, where the interruption came. */
function* onOpenAppPrerequisites({payload}: ReturnType<typeof openAppPrerequisites>) {
  const trigger = yield* select(externalTriggerSelector);
  yield* call(navigateToRoute, routes.AppPrerequisites);
  const {isLoggedOut} = yield* race({
    isClosed: take(closeAppPrerequisites),
    // The next user must not get what waited for this one.
    isLoggedOut: take(logout),
  });
  if (isLoggedOut) {
    return;
  }
  yield* call(navigateToRoute, routes.AppOutsideSession);
  if (payload?.contentId) {
    yield* put(acceptSessionByContentId({contentId: payload.contentId}));
  } else if (trigger) {
    yield* put(callExternalTriggerHandler(trigger));
  }
}

/** The page goes when the service knows of the consent; else it would ask again at the next turn. */
function* onAcceptPrivacyPolicy() {
  const {answer} = yield* race({
    answer: take([acceptPrivacyPolicySuccess, acceptPrivacyPolicyFailed]),
    isLoggedOut: take(logout),
  });
  if (acceptPrivacyPolicySuccess.match(answer)) {
    yield* put(removeFromAppPrerequisitesQueue(AppPrerequisitesPages.PrivacyPolicy));
  } else if (acceptPrivacyPolicyFailed.match(answer)) {
    const message = getServiceMessage(answer.payload.error);
    yield* call(showAlert, 'Your consent was not saved', message);
    if (yield* select(isOfflineModeSelector)) {
      // Nobody can agree without a network, nor start to work behind this page. It comes back online.
      yield* put(removeFromAppPrerequisitesQueue(AppPrerequisitesPages.PrivacyPolicy));
    }
  }
}

export function* appPrerequisitesSaga() {
  yield* takeLatest(openAppPrerequisites, guarded(onOpenAppPrerequisites));
  yield* takeLatest(acceptPrivacyPolicyRequest, guarded(onAcceptPrivacyPolicy));
}
