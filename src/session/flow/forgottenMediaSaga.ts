import {call, select, take, takeEvery} from 'typed-redux-saga';
import {
  acceptSession,
  acceptSessionByContentId,
  discardWaitingWork,
  openSession,
} from '@/core/actions/sessionActions';
import {guardedFileOperation} from '@/core/files/fileFailures';
import {DOCUMENT_FOLDER_PATH, FolderNames} from '@/core/files/folders';
import type {RootState} from '@/core/store/rootReducer';
import {saveState} from '@/core/store/saveState';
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

const guarded = <Result>(operation: () => Promise<Result>) =>
  guardedFileOperation('Failed to remove forgotten media', 'Failed to delete folder', operation);

const listMedia = async () => ((await files.exists(folder)) ? files.list(folder) : []);

/** What no queue names will never be uploaded. */
function* removeForgottenMedia() {
  const names = yield* call(guarded<string[]>, listMedia);
  // An app that couldn't read its stored state doesn't know what waits.
  if (!names?.length || !(yield* call(saveState))) {
    return;
  }
  // Also of other users of this phone.
  const {queues, capture, parkedWork}: RootState['session'] = yield* select(({session}) => session);
  const isWaiting = createIsWaiting([queues, capture, parkedWork]);
  for (const name of names.filter(one => !isWaiting(one))) {
    yield* call(guarded<void>, () => files.remove(`${folder}/${name}`));
  }
}

/**
 * A capture that the app's end cut short leaves its file behind. Nothing is captured before the first
 * session of a run opens, so that is the moment. What users discard when they leave goes at once.
 */
export function* forgottenMediaSaga() {
  yield* takeEvery(discardWaitingWork, removeForgottenMedia);
  yield* take([openSession, acceptSession, acceptSessionByContentId]);
  yield* removeForgottenMedia();
}
