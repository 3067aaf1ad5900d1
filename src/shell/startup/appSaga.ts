import {fork} from 'typed-redux-saga';
import {defaultJitsiConfigSaga} from '@/conference/state/defaultJitsiConfigSaga';
import {offlineModeNotificationSaga} from '../offline/offlineModeNotificationSaga';
import {offlineModeSaga} from '../offline/offlineModeSaga';
import {externalTriggerSaga} from '../triggers/externalTriggerSaga';
import {openLinkSaga} from '../triggers/openLinkSaga';
import {watchLinking} from '../triggers/watchLinking';
import {appConfigSaga} from './appConfigSaga';
import {askServiceAgainSaga} from './askServiceAgainSaga';
import {initAppSaga} from './initAppSaga';
import {networkWatcherSaga} from './networkWatcherSaga';

/** The order is the order in which they see an action that several of them take. */
export function* appSaga() {
  yield* fork(appConfigSaga);
  yield* fork(initAppSaga);
  yield* fork(defaultJitsiConfigSaga);
  yield* fork(networkWatcherSaga);
  yield* fork(offlineModeSaga);
  yield* fork(offlineModeNotificationSaga);
  yield* fork(externalTriggerSaga);
  yield* fork(watchLinking);
  yield* fork(openLinkSaga);
  yield* fork(askServiceAgainSaga);
}
