import {call, put, race, select, takeEvery} from 'typed-redux-saga';
import {selectPage} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {addFilesFailed, addFilesSuccess, uploadFileToSession} from '@/core/actions/pageActions';
import {
  addPageToFailedPagesList,
  removePageFromPagesQueue,
  setUploadStatePages,
  startProcessingPagesQueue,
  stopProcessingPagesQueue,
} from '@/core/actions/queueActions';
import type {FakePage} from '@/core/records/page';
import {isOfflineAvailableForTenantSelector} from '@/core/selectors/appSettingsSelectors';
import {findWaitingPage} from '@/core/selectors/queuesSelectors';
import {selectedPageIdSelector} from '@/core/selectors/selectedQuestionSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {guarded} from '@/core/store/workflows';
import {catchCloseQueue} from '@/sync/catchCloseQueue';
import {handleQueue} from '@/sync/handleQueue';
import {CONNECTION_LOST_MESSAGE} from '@/sync/syncMessages';
import {isSyncStopSelector} from '@/sync/syncSelectors';
import {removeUploadFile} from '@/sync/upload/removeUploadFile';

/** A page that was deleted meanwhile has left the queue. */
const isStillWaiting = ({pageId}: FakePage, state: RootState) =>
  findWaitingPage(state, pageId) !== undefined;

function* onStartProcessingQueue({payload}: ReturnType<typeof startProcessingPagesQueue>) {
  const run = handleQueue({
    queueActionsList: payload,
    requestAction: uploadFileToSession,
    successAction: addFilesSuccess,
    failAction: addFilesFailed,
    stopHandleAction: stopProcessingPagesQueue,
    setUploadStateAction: setUploadStatePages,
    isAnswerTo: ({pageId}, action) =>
      (addFilesSuccess.match(action) || addFilesFailed.match(action)) &&
      action.payload.fakePageData.pageId === pageId,
    isStillWaiting,
  });
  yield* race([call(run), call(catchCloseQueue)]);
}

function* onAddFileSuccess({payload}: ReturnType<typeof addFilesSuccess>) {
  const {fakePageData, newPageList} = payload;
  const openId = (yield* select(contentSelector))?.contentId;
  // The answer that is being given stays on its page, whatever goes up meanwhile. Without offline work
  // the new page wasn't chosen while it waited.
  const mayChoose =
    (yield* select(selectedPageIdSelector)) === fakePageData.pageId ||
    (!fakePageData.isLate && !(yield* select(isOfflineAvailableForTenantSelector)));
  if (mayChoose && (fakePageData.contentId ?? openId) === openId) {
    yield* put(selectPage({pageId: newPageList[0].Id}));
  }
  yield* put(addNotification({text: 'Files uploaded successfully'}));
}

/**
 * What the service refuses stands among the failed items. What the network cut short stays queued,
 * where the tenant has offline work; elsewhere it would start the app offline.
 */
function* onAddFileFailed({payload}: ReturnType<typeof addFilesFailed>) {
  const {fakePageData, isUploadCanceled, isUploadPostponed, errorMessage} = payload;
  const page = yield* select(findWaitingPage, fakePageData.pageId);
  if (page?.isDeleted) {
    // Taken back, or the service refuses to look for it.
    if (!isUploadPostponed && !isUploadCanceled) {
      yield* put(removePageFromPagesQueue(page.pageId));
      yield* removeUploadFile(page.thumbnailUrl);
    }
    return;
  }
  const mayWait =
    (yield* select(isSyncStopSelector)) || (yield* select(isOfflineAvailableForTenantSelector));
  if (!page || isUploadCanceled || (isUploadPostponed && mayWait)) {
    return;
  }
  yield* put(
    addPageToFailedPagesList({
      page,
      errorMessage: isUploadPostponed ? CONNECTION_LOST_MESSAGE : errorMessage,
    }),
  );
  yield* put(addNotification({text: 'The file upload has failed'}));
}

export function* pagesQueueSaga() {
  yield* takeEvery(startProcessingPagesQueue, guarded(onStartProcessingQueue));
  yield* takeEvery(addFilesSuccess, guarded(onAddFileSuccess));
  yield* takeEvery(addFilesFailed, guarded(onAddFileFailed));
}
