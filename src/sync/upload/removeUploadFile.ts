import {call, select} from 'typed-redux-saga';
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {removeTempFile} from '@/core/files/temporaryMedia';
import type {RootState} from '@/core/store/rootReducer';

/** Also for other users of this phone. */
const isWaitingFileSelector = ({session}: RootState, storedPath: string) =>
  [session, ...Object.values(session.parkedWork)].some(
    ({queues: {pagesQueue, failedToUploadPagesList}}) =>
      [...pagesQueue, ...failedToUploadPagesList.map(({page}) => page)].some(
        ({thumbnailUrl}) => thumbnailUrl === storedPath,
      ),
  );

/**
 * Deletes the file of a page that has gone up or was deleted. When the sign-in was lost meanwhile, the
 * page still waits for its owner and needs it.
 */
export function* removeUploadFile(storedPath: string) {
  if (!(yield* select(isWaitingFileSelector, storedPath))) {
    yield* call(removeTempFile, getAbsoluteFilePath(storedPath));
  }
}
