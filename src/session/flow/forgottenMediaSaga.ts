import {call, select, take} from 'typed-redux-saga';
import {acceptSession, acceptSessionByContentId, openSession} from '@/core/actions/sessionActions';
import {guardedFileOperation} from '@/core/files/fileFailures';
import {DOCUMENT_FOLDER_PATH, FolderNames} from '@/core/files/folders';
import type {RootState} from '@/core/store/rootReducer';
import {files} from '@/platform/files';

const folder = `${DOCUMENT_FOLDER_PATH}/${FolderNames.MediaTemp}`;

const removeAllBut = async (waitingWork: unknown) => {
  if (!(await files.exists(folder))) {
    return;
  }
  const waiting = JSON.stringify(waitingWork);
  const names = await files.list(folder);
  const isForgotten = (name: string) => !waiting.includes(JSON.stringify(name).slice(1, -1));
  for (const name of names.filter(isForgotten)) {
    await files.remove(`${folder}/${name}`);
  }
};

/**
 * A capture that the app's end cut short leaves its file behind. Nothing is captured before the first
 * session of a run opens, so what no queue names at that moment will never be uploaded.
 */
export function* forgottenMediaSaga() {
  yield* take([openSession, acceptSession, acceptSessionByContentId]);
  // Also of other users of this phone.
  const {queues, parkedWork}: RootState['session'] = yield* select(({session}) => session);
  yield* call(
    guardedFileOperation,
    'Failed to remove forgotten media',
    'Failed to delete folder',
    () => removeAllBut([queues, parkedWork]),
  );
}
