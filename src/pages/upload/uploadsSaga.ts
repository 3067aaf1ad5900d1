import {eventChannel} from 'redux-saga';
import {fork, put, select, takeEvery} from 'typed-redux-saga';
import {setProgress} from '@/core/actions/queueActions';
import {fileUploaderIdSelector} from '@/core/selectors/pageSelectors';
import {guarded} from '@/core/store/workflows';
import {onUploadBlock, type UploadProgress} from '@/sync/upload/fileUploader';
import {deletedFoldersSaga} from './deletedFoldersSaga';
import {newFilesSaga} from './newFilesSaga';
import {pagesQueueSaga} from './pagesQueueSaga';
import {uploadFileToSessionSaga} from './uploadFileToSessionSaga';

/** Snapshots and voice messages have uploaders of their own, of which no progress is shown. */
function* onProgress({id, uploaded, fileSize}: UploadProgress) {
  if (id === (yield* select(fileUploaderIdSelector))) {
    yield* put(setProgress(fileSize ? uploaded / fileSize : 0));
  }
}

function* subscribeUploadChanges() {
  yield* takeEvery(eventChannel<UploadProgress>(onUploadBlock), guarded(onProgress));
}

/** From a new file on the phone to a page of its session. */
export function* uploadsSaga() {
  yield* fork(newFilesSaga);
  yield* fork(pagesQueueSaga);
  yield* fork(uploadFileToSessionSaga);
  yield* fork(deletedFoldersSaga);
  yield* fork(subscribeUploadChanges);
}
