/*
 * Tells the user when the deleted pages or folders could not be loaded, unless the app is in
 * offline mode.
 */
import {put, select, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {getDeletedMediaFoldersFailed, getDeletedMediaPagesFailed} from '@/core/actions/pageActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {TRASH_ERROR_MESSAGE} from '../pagesMessages';

/** Without a network the last known content shows, and that is no fault. */
function* onLoadFailed() {
  if (!(yield* select(isOfflineModeSelector))) {
    yield* put(addNotification({text: TRASH_ERROR_MESSAGE}));
  }
}

export function* mediaTrashBinSaga() {
  // Each failure is handled by itself, so when both loads fail, two notices are put.
  yield* takeEvery(
    [getDeletedMediaPagesFailed, getDeletedMediaFoldersFailed],
    guarded(onLoadFailed),
  );
}
