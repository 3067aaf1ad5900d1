import {call, select, takeLatest} from 'typed-redux-saga';
import {getContentMediaFoldersSuccess} from '@/core/actions/pageActions';
import {apiFetch} from '@/core/api/apiFetch';
import {
  type ContentFolder,
  folderListMapper,
  type ServerMediaFolder,
} from '@/core/records/mediaFolder';
import {
  failedToUploadPagesListSelector,
  pagesQueueSelector,
} from '@/core/selectors/queuesSelectors';
import {guarded} from '@/core/store/workflows';
import {moveToMainGallery} from '@/sync/lostFolders';
import {pageRequests} from '../pageRequests';

/** What isn't known of a folder, or of one around it, counts as private. */
const isForEverybody = (folders: ContentFolder[], folderId: number | null): boolean =>
  folderId === null ||
  folders.some(
    ({id, isPrivate, parentId}) =>
      id === folderId && isPrivate === false && isForEverybody(folders, parentId),
  );

function* findLostPages(contentId: number) {
  const waiting = yield* select(pagesQueueSelector);
  const failed = yield* select(failedToUploadPagesListSelector);
  return [...waiting, ...failed.map(({page}) => page)].filter(
    page => page.isFolderGone && page.contentId === contentId,
  );
}

/**
 * The list of folders doesn't tell one that was deleted from one that was closed to this user, but the
 * trash does. What was taken for a folder that all could open goes up into the main one unasked.
 */
function* onFoldersLoaded({payload}: ReturnType<typeof getContentMediaFoldersSuccess>) {
  const {request, response} = payload;
  const {contentId} = request;
  if ((yield* findLostPages(contentId)).length === 0) {
    return;
  }
  try {
    const {data: deleted} = yield* call(apiFetch<ServerMediaFolder[]>, {
      data: pageRequests.getDeletedMediaFoldersRequest({contentId}),
    });
    const folders = folderListMapper([...response.data, ...deleted]);
    const pages = yield* findLostPages(contentId);
    yield* moveToMainGallery(
      pages.filter(page => !page.isFolderPrivate && isForEverybody(folders, page.folderId)),
    );
  } catch (failure) {
    console.warn('The deleted folders are not known: the user will be asked', failure);
  }
}

export function* deletedFoldersSaga() {
  yield* takeLatest(getContentMediaFoldersSuccess, guarded(onFoldersLoaded));
}
