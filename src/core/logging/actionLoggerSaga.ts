import type {UnknownAction} from '@reduxjs/toolkit';
import {all, call, fork, take} from 'typed-redux-saga';
import {appConfigUpdated, identifyAppSuccess} from '@/core/actions/appActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {disableFileLogger, enableFileLogger} from './fileLogger';
import {log} from './log';
import {toLoggedText} from './loggedText';

/** The first carries the addresses of a developer's own service, the second the whole state. */
const unloggedTypes = /\[APP\]SET_APP_CONFIG|persist/i;

export const logAction = ({type, ...members}: UnknownAction) => {
  if (!unloggedTypes.test(type)) {
    log(`custom log: Type: ${type}, Payload: ${toLoggedText(members)}`);
  }
};

function* watchActions() {
  for (;;) {
    logAction(yield* take('*'));
  }
}

function* switchLogFile() {
  for (;;) {
    yield* take([identifyAppSuccess, appConfigUpdated]);
    yield* fork(getGlobalConfig()?.enableFileLogging ? enableFileLogger : disableFileLogger);
  }
}

/** A line for each action, and the log file when the configuration wants one. */
export function* actionLoggerSaga() {
  yield* all([call(watchActions), call(switchLogFile)]);
}
