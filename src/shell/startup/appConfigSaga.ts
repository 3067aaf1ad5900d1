import {call, put, select, takeEvery} from 'typed-redux-saga';
import {
  identifyAppRequest,
  identifyAppSuccess,
  initConnectionMode,
  setDefaultAppTheme,
} from '@/core/actions/appActions';
import {pingService} from '@/core/api/pingService';
import {
  isLogedInSelector,
  isOfflineModeLockedSelector,
} from '@/core/selectors/appSettingsSelectors';
import {waitsForUserSelector} from '@/core/selectors/queuesSelectors';
import {apiService, configService} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {forgetAhead, startAhead} from './startAhead';

function* readConfig() {
  yield* call([configService, configService.initGlobalConfig]);
  yield* call([apiService, apiService.initEndpoint]);
}

/** Waiting work starts the app offline: the user decides when it goes up. */
function* identifyConnection() {
  const isLocked = yield* select(isOfflineModeLockedSelector);
  const needSync = yield* select(waitsForUserSelector);
  if (!isLocked && !needSync) {
    yield* guarded(startAhead)();
  }
  const isThere = yield* pingService();
  const isOfflineMode = isLocked || needSync || !isThere;
  if (isOfflineMode) {
    yield* guarded(forgetAhead)();
  }
  yield* put(initConnectionMode({isOfflineMode}));
}

function* onIdentifyApp() {
  // Guarded, so that a phone that can't read its settings still gets past the loading screen.
  yield* guarded(readConfig)();
  // A signed-in start keeps the tenant's colour.
  if (!(yield* select(isLogedInSelector))) {
    yield* put(setDefaultAppTheme());
  }
  yield* identifyConnection();
  yield* put(identifyAppSuccess());
}

export function* appConfigSaga() {
  yield* takeEvery(identifyAppRequest, guarded(onIdentifyApp));
}
