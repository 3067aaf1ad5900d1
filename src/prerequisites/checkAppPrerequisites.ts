import {call, delay, put, race, select} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';
import {timeLimits} from '@/core/api/timeLimits';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {remoteConfigService} from '@/core/config/remoteConfigService';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {putAndWait, toError} from '@/core/store/workflows';
import {appStore} from '@/platform/appStore';
import {
  AppPrerequisitesPages,
  addToAppPrerequisitesQueue,
  checkPrivacyPolicyUpdatesFailed,
  checkPrivacyPolicyUpdatesRequest,
  checkPrivacyPolicyUpdatesSuccess,
} from './appPrerequisitesActions';
import {FORCE_UPDATE_ERROR_NAME} from './forceUpdate/forceUpdateTexts';
import {getInstalledBuild} from './installedBuild';

/** Whether the service's operators have given up the installed build. */
export const checkAppUpdate = async () => {
  const minimum = await remoteConfigService.getMinimumActiveBuildVersion();
  return {needUpdate: minimum > getInstalledBuild()};
};

/** Whether the phone's store offers a newer version, which the user may take or leave. */
export const checkAppVersionUpdate = async () => ({
  needUpdate: await appStore.isNewerVersionAvailable(),
});

/** Whether this build is too old for the service. If so, the page that says it is queued. */
export function* checkNewVersionApp() {
  try {
    // Behind that page nobody could hang up a call. The next start or returning network asks again.
    const isInCall = yield* select(isStartedContentSelector);
    if (!getGlobalConfig()?.forceAppUpdate || isInCall) {
      return false;
    }
    // The app can be offline only because work waits: then there is a network, which answers soon. Without
    // one this runs again when the app is back online.
    const isOffline = yield* select(isOfflineModeSelector);
    const {answer} = yield* race({
      answer: call(checkAppUpdate),
      isTooLate: delay(isOffline ? timeLimits.offlineStart : timeLimits.signIn),
    });
    const needUpdate = Boolean(answer?.needUpdate);
    if (needUpdate) {
      yield* put(addToAppPrerequisitesQueue(AppPrerequisitesPages.ForceUpdate));
    }
    return needUpdate;
  } catch (thrown) {
    yield* put(appError({name: FORCE_UPDATE_ERROR_NAME, message: toError(thrown).message}));
    return false;
  }
}

/** Whether the user must agree to a policy. If so, the page is queued. Without an answer the user goes on. */
export function* checkPrivacyPolicy() {
  if (yield* select(isOfflineModeSelector)) {
    return false;
  }
  const answer = yield* putAndWait(
    checkPrivacyPolicyUpdatesRequest(),
    checkPrivacyPolicyUpdatesSuccess,
    checkPrivacyPolicyUpdatesFailed,
  );
  const isRequired =
    checkPrivacyPolicyUpdatesSuccess.match(answer) && Boolean(answer.payload.response.data);
  if (isRequired) {
    yield* put(addToAppPrerequisitesQueue(AppPrerequisitesPages.PrivacyPolicy));
  }
  return isRequired;
}

/** Whether a page must be dealt with before the user goes to work. An update comes first. */
export function* checkAppPrerequisites() {
  const isUpdateRequired = yield* checkNewVersionApp();
  const isPolicyRequired = yield* checkPrivacyPolicy();
  return isUpdateRequired || isPolicyRequired;
}
