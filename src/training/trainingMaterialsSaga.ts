import {put, select, takeEvery} from 'typed-redux-saga';
import {initSessionSuccess, reconnectSessionSuccess} from '@/core/actions/sessionActions';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import {getTrainingMaterialsUnreadCountRequest} from './trainingMaterialsActions';

function* getUnreadCount() {
  const contentId = yield* select(openSessionIdSelector);
  const {isTrainingMaterialsEnabled} = yield* select(tenantSettingsSelector);
  if (contentId !== undefined && isTrainingMaterialsEnabled) {
    yield* put(getTrainingMaterialsUnreadCountRequest({contentId}));
  }
}

/** Tells the user of a session how much there is to read. */
export function* trainingMaterialsSaga() {
  yield* takeEvery([initSessionSuccess, reconnectSessionSuccess], getUnreadCount);
}
