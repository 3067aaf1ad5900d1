import {call, select, take} from 'typed-redux-saga';
import {acceptSession, acceptSessionByContentId, openSession} from '@/core/actions/sessionActions';
import {guardedFileOperation} from '@/core/files/fileFailures';
import {DOCUMENT_FOLDER_PATH, FolderNames} from '@/core/files/folders';
import type {RootState} from '@/core/store/rootReducer';
import {files} from '@/platform/files';

const folder = `${DOCUMENT_FOLDER_PATH}/${FolderNames.MediaTemp}`;

/** "Roof%20pl%C3%A4n.pdf" as the folder names it. A "%" that means itself stays. */
const decode = (text: string) =>
  text.replace(/(%[\da-f]{2})+/gi, code => {
    try {
      return decodeURIComponent(code);
    } catch {
      return code;
    }
  });

/** Phones write the names in paths otherwise than in lists: with codes, and accents on their own. */
const createIsWaiting = (waitingWork: unknown) => {
  const asStored = JSON.stringify(waitingWork).normalize();
  const asListed = decode(asStored).normalize();
  return (name: string) => {
    const inJson = JSON.stringify(name.normalize()).slice(1, -1);
    return asStored.includes(inJson) || asListed.includes(name.normalize());
  };
};

const removeAllBut = async (waitingWork: unknown) => {
  if (!(await files.exists(folder))) {
    return;
  }
  const isWaiting = createIsWaiting(waitingWork);
  const names = await files.list(folder);
  for (const name of names.filter(one => !isWaiting(one))) {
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
