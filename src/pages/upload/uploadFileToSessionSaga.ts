import type {Action} from '@reduxjs/toolkit';
import {call, delay, fork, put, race, select, take, takeEvery} from 'typed-redux-saga';
import {appError, disconnect, resetAppData} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as pages from '@/core/actions/pageActions';
import {
  cancelSynchronization,
  changePageInPagesQueue,
  removePageFromPagesQueue,
  setProgress,
  stopSynchronization,
} from '@/core/actions/queueActions';
import {isUnanswered} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {canSucceedLater, fetchRetry, isTrouble} from '@/core/api/fetchRetry';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {runId} from '@/core/helpers/ids';
import {log} from '@/core/logging/log';
import type {FakePage, ServerPage} from '@/core/records/page';
import {findWaitingPage} from '@/core/selectors/queuesSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {saveStateSurely} from '@/core/store/saveState';
import {guarded, toError} from '@/core/store/workflows';
import {isOnline} from '@/sync/synchronize';
import {cancelUpload, createFileUploader} from '@/sync/upload/fileUploader';
import {removeUploadFile} from '@/sync/upload/removeUploadFile';
import {uploadFile} from '@/sync/upload/uploadFile';
import {UploadContentType, UploadFailure} from '@/sync/upload/uploadTypes';
import {pageRequests} from '../pageRequests';
import {selectedPageSelector} from '../viewer/openedPageSelectors';
import {closePage} from '../viewer/viewerActions';
import {createPages, findMadePages} from './createPages';

/** A photo whose preparation takes longer goes up as it is. */
const LONGEST_PREPARATION = 15_000;

/** The page as it is now: its user may have moved or deleted it. */
function* readPage(page: FakePage) {
  return (yield* select(findWaitingPage, page.pageId)) ?? page;
}

function* getPrepared(page: FakePage) {
  const isReady = (action: {type: string}) =>
    changePageInPagesQueue.match(action) &&
    action.payload.pageId === page.pageId &&
    'preparingRun' in action.payload;
  if ((yield* readPage(page)).preparingRun === runId) {
    yield* race([take(isReady), delay(LONGEST_PREPARATION)]);
  }
  return yield* readPage(page);
}

/** The user may move the page also while the service makes it: then its answer names the old folder. */
function* followMoves({pageId}: FakePage, newPageList: ServerPage[]) {
  const pageIds = newPageList.map(({Id}) => Id);
  let folderId = newPageList[0].FolderId ?? null;
  let page = yield* select(findWaitingPage, pageId);
  while (page && page.folderId !== folderId) {
    const move = pageRequests.movePageToFolderRequest({folderId: page.folderId, pageIds});
    try {
      yield* call(apiFetch, {data: move});
    } catch (failure) {
      yield* put(addNotification({text: getServiceMessage(failure)}));
      break;
    }
    folderId = page.folderId;
    page = yield* select(findWaitingPage, pageId);
  }
  return newPageList.map(made => ({...made, FolderId: folderId}));
}

const createEnd = (isUploadCanceled: boolean) =>
  new UploadFailure(`Upload has been ${isUploadCanceled ? 'canceled' : 'postponed'}`, {
    isWarning: true,
    isUploadCanceled,
    isUploadPostponed: !isUploadCanceled,
  });

/** Deletes what the service has made of a page that its user deleted meanwhile, before `pageAdded`. */
function* takeBack([made]: ServerPage[] = []) {
  if (made) {
    // On the disk before it leaves: else the next start would miss the page and make it once more.
    yield* call(saveStateSurely);
    const removal = pageRequests.removePageRequest({pageId: made.Id});
    const result = yield* call(fetchRetry, removal);
    // The deletion is kept until the service answers, or its user has signed in again.
    if (result.isError && (isTrouble(result) || canSucceedLater(result))) {
      throw createEnd(false);
    }
  }
  // With this outcome the page leaves the queue, and its file the phone.
  throw new UploadFailure('Deleted by its user', {isWarning: true, isUploadPostponed: false});
}

/** Brings the file to the store, where no page names it yet. */
function* sendFile(given: FakePage, contentId: number, uploaderId: string) {
  const page = yield* getPrepared(given);
  return (
    page.blobAddress ??
    (yield* call(uploadFile, {
      uploaderId,
      filePath: getAbsoluteFilePath(page.thumbnailUrl),
      mimeType: page.mime,
      withRotate: !page.isVideo,
      contentId,
      uploadContentType: UploadContentType.Page,
    }))
  );
}

function* sendPage(given: FakePage, uploaderId: string) {
  const page = yield* readPage(given);
  if (page.isDeleted) {
    return yield* takeBack(yield* findMadePages(page));
  }
  const contentId = page.contentId ?? (yield* select(contentSelector))?.contentId ?? 0;
  const {address} = yield* race({
    address: sendFile(page, contentId, uploaderId),
    isDeleted: take(
      (action: Action) => removePageFromPagesQueue.match(action) && action.payload === page.pageId,
    ),
  });
  if (!address) {
    cancelUpload(uploaderId);
    throw createEnd(true);
  }
  // The user may have moved it to another folder while its file went up.
  const newPageList = yield* followMoves(page, yield* createPages(yield* readPage(page), address));
  if ((yield* readPage(page)).isDeleted) {
    return yield* takeBack(newPageList);
  }
  // The others in its session hear of it, whichever session is open here by now.
  if (yield* isOnline()) {
    signalR.pageAdded(
      contentId,
      newPageList.map(({Id}) => Id),
    );
  }
  return newPageList;
}

/** What goes up ends with the run, or its outcome would be taken for that of the next one. */
function* sendUntilEnd(page: FakePage, uploaderId: string) {
  const {newPageList, isCanceled} = yield* race({
    newPageList: sendPage(page, uploaderId),
    isCanceled: take(cancelSynchronization),
    isPostponed: take([disconnect, stopSynchronization, resetAppData]),
  });
  if (!newPageList) {
    cancelUpload(uploaderId);
    throw createEnd(Boolean(isCanceled));
  }
  return newPageList;
}

const toUploadFailure = (thrown: unknown) => {
  if (thrown instanceof UploadFailure) {
    return thrown;
  }
  const isNetworkError = isUnanswered(thrown);
  return new UploadFailure(toError(thrown).message, {
    isWarning: isNetworkError,
    isUploadPostponed: isNetworkError,
  });
};

function* reportFailure(page: FakePage, failure: UploadFailure) {
  const {isWarning, isUploadCanceled, isUploadPostponed, message, errorMessage = message} = failure;
  if (isWarning) {
    console.warn('Upload file', message);
  } else {
    yield* put(appError({name: 'Upload file error', message}));
  }
  const outcome = {isUploadCanceled, isUploadPostponed, errorMessage};
  yield* put(pages.addFilesFailed({...outcome, fakePageData: page}));
}

/** Its progress is shown; that of a snapshot isn't. */
function* sendInSight(page: FakePage) {
  const uploaderId = createFileUploader();
  yield* put(pages.setFileUploaderId(uploaderId));
  yield* put(setProgress(0));
  try {
    return yield* sendUntilEnd(page, uploaderId);
  } finally {
    // Before the outcome is told: with it the next upload begins.
    yield* put(pages.resetFileUploaderId());
  }
}

/** A film that somebody watches from this file plays to its end. */
function* removeUploadedFile({pageId, thumbnailUrl}: FakePage) {
  while ((yield* select(selectedPageSelector))?.pageId === pageId) {
    yield* take([closePage, pages.resetContentPages]);
  }
  yield* removeUploadFile(thumbnailUrl);
}

/** By page id. A run that comes to a photo which `sendBesideRun` has sent already waits for that outcome. */
const underWay = new Set<number>();

function* sendOnce(page: FakePage) {
  underWay.add(page.pageId);
  try {
    return yield* page.isSnapshot ? sendUntilEnd(page, createFileUploader()) : sendInSight(page);
  } finally {
    underWay.delete(page.pageId);
  }
}

/** Makes a page of a file that waits in the queue. */
function* onUploadFileToSession({payload: page}: ReturnType<typeof pages.uploadFileToSession>) {
  const {pageId, isNewFile, isSnapshot} = page;
  if (underWay.has(pageId)) {
    return;
  }
  log(`Upload file - isNewFile: ${isNewFile}, isSnapshot: ${isSnapshot}`);
  try {
    const newPageList = yield* sendOnce(page);
    yield* put(pages.addFilesSuccess({newPageList, fakePageData: page}));
    yield* fork(removeUploadedFile, page);
  } catch (thrown) {
    yield* reportFailure(page, toUploadFailure(thrown));
  }
}

export function* uploadFileToSessionSaga() {
  yield* takeEvery(pages.uploadFileToSession, guarded(onUploadFileToSession));
}
