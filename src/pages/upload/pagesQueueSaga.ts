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
import {findWaitingPage, pagesQueueSelector} from '@/core/selectors/queuesSelectors';
import {selectedPageIdSelector} from '@/core/selectors/selectedQuestionSelectors';
import {guarded} from '@/core/store/workflows';
import {catchCloseQueue} from '@/sync/catchCloseQueue';
import {handleQueue} from '@/sync/handleQueue';
import {removeUploadFile} from '@/sync/upload/removeUploadFile';

function* sendPages() {
  const run = handleQueue({
    itemsSelector: pagesQueueSelector,
    getKey: ({pageId}) => pageId,
    requestAction: uploadFileToSession,
    successAction: addFilesSuccess,
    failAction: addFilesFailed,
    isAnswerTo: ({pageId}, action) =>
      (addFilesSuccess.match(action) || addFilesFailed.match(action)) &&
      action.payload.fakePageData.pageId === pageId,
    stopHandleAction: stopProcessingPagesQueue,
    setUploadStateAction: setUploadStatePages,
  });
  yield* race([call(run), call(catchCloseQueue)]);
}

function* onAddFileSuccess({payload}: ReturnType<typeof addFilesSuccess>) {
  const {fakePageData, newPageList} = payload;
  if ((yield* select(selectedPageIdSelector)) === fakePageData.pageId) {
    yield* put(selectPage({pageId: newPageList[0].Id}));
  }
  const what = fakePageData.isSnapshot ? 'Snaphot' : 'Files';
  yield* put(addNotification({text: `${what} uploaded successfully`}));
}

/** What the service refuses stands among the failed items. What got no answer stays queued. */
function* onAddFileFailed({payload}: ReturnType<typeof addFilesFailed>) {
  const {fakePageData, isUploadCanceled, isUploadPostponed, errorMessage} = payload;
  const page = yield* select(findWaitingPage, fakePageData.pageId);
  if (!page || isUploadCanceled || isUploadPostponed) {
    return;
  }
  if (page.isDeleted) {
    // Taken back, or the service refuses to look for it.
    yield* put(removePageFromPagesQueue(page.pageId));
    yield* removeUploadFile(page.thumbnailUrl);
    return;
  }
  // The service has answered, so the next try needn't look for a page first.
  yield* put(addPageToFailedPagesList({page: {...page, sentAt: undefined}, errorMessage}));
  yield* put(addNotification({text: 'The file upload has failed'}));
}

export function* pagesQueueSaga() {
  yield* takeEvery(startProcessingPagesQueue, guarded(sendPages));
  yield* takeEvery(addFilesSuccess, guarded(onAddFileSuccess));
  yield* takeEvery(addFilesFailed, guarded(onAddFileFailed));
}
