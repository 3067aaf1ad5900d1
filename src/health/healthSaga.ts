import {put, select, takeLatest, takeLeading} from 'typed-redux-saga';
import {initSessionSuccess} from '@/core/actions/sessionActions';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {startSyncHealthData} from './sync/healthActions';
import {onStartSyncHealthData} from './sync/syncHealthDataSaga';

/** Others in a session see the values of its patients, who may not have opened their own for long. */
function* onInitSessionSuccess() {
  const {showHealthData} = yield* select(tenantSettingsSelector);
  if (showHealthData) {
    yield* put(startSyncHealthData());
  }
}

export function* healthSaga() {
  // Two passes side by side would send each measurement twice.
  yield* takeLeading(startSyncHealthData, onStartSyncHealthData);
  yield* takeLatest(initSessionSuccess, onInitSessionSuccess);
}
