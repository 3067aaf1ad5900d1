/*
 * Hands the picture addresses of newly loaded forms to BackupMediaService, and resets that service
 * when the session's content is reset or the offline mode is set.
 */
import {select, takeEvery} from 'typed-redux-saga';
import {setOfflineModeSuccess} from '@/core/actions/appActions';
import {syncBackupFormsSuccess} from '@/core/actions/backupActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import type {FormControl} from '@/core/records/form';
import {videoTypes} from '@/core/records/mediaTypes';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {guarded} from '@/core/store/workflows';
import {BackupMediaService} from './BackupMediaService';

/** Films would fill the phone: of them only the still picture is kept. */
const getPicture = ({info}: FormControl) =>
  (info && (videoTypes.includes(info.contentType) ? info.thumbnailUrl : info.contentUrl)) || [];

function* onFormsLoaded({payload}: ReturnType<typeof syncBackupFormsSuccess>) {
  const isOffline = yield* select(isOfflineModeSelector);
  if (!isOffline && (yield* select(isOfflineAvailableForTenantSelector))) {
    // getPicture gives an empty array for a control without a picture, and flatMap drops it: three
    // controls of which one has an address add a single entry.
    BackupMediaService.addFiles(payload.data.flatMap(({controls}) => controls.flatMap(getPicture)));
  }
}

/** Copies what explains the questions of the open session's forms. */
export function* backupMediaDataSaga() {
  // With takeEvery a second load of forms doesn't cancel the handling of the first.
  yield* takeEvery(syncBackupFormsSuccess, guarded(onFormsLoaded));
  yield* takeEvery([resetCurrentContent.type, setOfflineModeSuccess.type], () =>
    BackupMediaService.reset(),
  );
}
