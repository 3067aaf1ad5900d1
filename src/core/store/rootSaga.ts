/*
 * Starts the long-running workflows of the app, each as a detached task wrapped in `guarded`.
 * `configureStore` runs the root saga once, after the state saver has been set, so a workflow can
 * ask for a save from its first step.
 */
import {spawn} from 'typed-redux-saga';
import {loginSaga} from '@/auth/loginSaga';
import {chatSaga} from '@/chat/chatSaga';
import {jitsiSaga} from '@/conference/engine/jitsiSaga';
import {voipNotificationsSaga} from '@/conference/voip/voipNotificationsSaga';
import {watchRequest} from '@/core/api/requestWatcher';
import {actionLoggerSaga} from '@/core/logging/actionLoggerSaga';
import {crashlyticsSaga} from '@/core/logging/crashlyticsSaga';
import {backupMediaDataSaga} from '@/forms/answering/offlineMedia/backupMediaDataSaga';
import {formsSaga} from '@/forms/formsSaga';
import {healthSaga} from '@/health/healthSaga';
import {mainPageSaga} from '@/home/mainPageSaga';
import {externalNotificationsSaga} from '@/notifications/externalNotificationsSaga';
import {pagesSaga} from '@/pages/pagesSaga';
import {uploadsSaga} from '@/pages/upload/uploadsSaga';
import {appPrerequisitesSaga} from '@/prerequisites/appPrerequisitesSaga';
import {sessionSaga} from '@/session/sessionSaga';
import {trackingMapSaga} from '@/session/tracking/trackingMapSaga';
import {sessionsListSaga} from '@/sessions/updates/sessionsListSaga';
import {inAppNotificationsSaga} from '@/shell/notices/inAppNotificationsSaga';
import {appSaga} from '@/shell/startup/appSaga';
import {signalRConnectionSaga} from '@/shell/startup/signalRConnectionSaga';
import {firebaseSaga} from '@/shell/triggers/firebaseSaga';
import {processingSaga} from '@/sync/processingSaga';
import {trainingMaterialsSaga} from '@/training/trainingMaterialsSaga';
import {contentUsersSaga} from '@/users/contentUsersSaga';
import {guarded} from './workflows';

/**
 * These are the generator functions themselves, not started ones, and they are called without
 * arguments. They start in this order, each running until it first has to wait before the next one
 * begins.
 */
const workflows = [
  watchRequest,
  loginSaga,
  contentUsersSaga,
  crashlyticsSaga,
  firebaseSaga,
  sessionsListSaga,
  sessionSaga,
  jitsiSaga,
  pagesSaga,
  uploadsSaga,
  formsSaga,
  chatSaga,
  appSaga,
  signalRConnectionSaga,
  processingSaga,
  inAppNotificationsSaga,
  trackingMapSaga,
  backupMediaDataSaga,
  actionLoggerSaga,
  externalNotificationsSaga,
  healthSaga,
  voipNotificationsSaga,
  appPrerequisitesSaga,
  mainPageSaga,
  trainingMaterialsSaga,
];

/** Each workflow runs on its own: one that dies is reported and takes no other with it. */
export function* rootSaga() {
  // The root saga ends right after the last start. Spawned tasks aren't its children, so they live
  // on, and cancelling the root task wouldn't stop them.
  for (const workflow of workflows) {
    // With `fork` instead, an error that got out would cancel the siblings as well. `guarded`
    // catches what a workflow throws and puts `appError`, but starts nothing again: if
    // `healthSaga` throws, the other 24 go on and it stays ended until the root saga is next run.
    yield* spawn(guarded(workflow));
  }
}
