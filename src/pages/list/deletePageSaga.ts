import {call, put, select, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {
  deletePage,
  removeContentPage,
  removeContentPageFromState,
} from '@/core/actions/pageActions';
import {
  changePageInPagesQueue,
  removeAnswersFromDeletedPage,
  removePageFromPagesQueue,
} from '@/core/actions/queueActions';
import {askUser} from '@/core/helpers/askUser';
import {
  UNAVAILABLE_ACTION_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import type {ContentPage, FakePage} from '@/core/records/page';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {findCurrentPage} from '@/core/selectors/pageSelectors';
import {findWaitingPage} from '@/core/selectors/queuesSelectors';
import {reviewDisabledPageIdsSetSelector} from '@/core/selectors/reviewSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {guarded} from '@/core/store/workflows';
import {removeUploadFile} from '@/sync/upload/removeUploadFile';

const askConfirmation = () => askUser({message: 'Page will be deleted. Are you sure?'});

/**
 * A page that still waits for its upload is known to this phone alone. Once its file has gone up, the
 * service may have made a page of it, too: the next run looks, and deletes that.
 */
function* removeOfflinePage({pageId, thumbnailUrl, blobAddress}: FakePage) {
  const isWaiting = yield* select(findWaitingPage, pageId);
  yield* put(
    blobAddress && isWaiting
      ? changePageInPagesQueue({pageId, isDeleted: true})
      : removePageFromPagesQueue(pageId),
  );
  yield* put(removeContentPageFromState(pageId));
  yield* put(removeAnswersFromDeletedPage(pageId));
  yield* removeUploadFile(thumbnailUrl);
}

const getRefusal = ({pageId, pdfPageIndex}: ContentPage, reviewedPageIds: Set<number>) => {
  if ((pdfPageIndex ?? 0) > 1) {
    return 'You can delete only first PDF page';
  }
  return reviewedPageIds.has(pageId) ? 'You cannot remove page which is on review' : null;
};

function* removePage(page: ContentPage, contentId: number) {
  const text = getRefusal(page, yield* select(reviewDisabledPageIdsSetSelector));
  yield* put(text ? addNotification({text}) : removeContentPage({contentId, pageId: page.pageId}));
}

function* onDeletePage({payload: chosen}: ReturnType<typeof deletePage>) {
  if (!chosen.isFakePage && (yield* select(isOfflineModeSelector))) {
    const isOfflineAvailable = yield* select(isOfflineAvailableForTenantSelector);
    const text = isOfflineAvailable
      ? UNAVAILABLE_ACTION_MESSAGE
      : UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK;
    yield* put(addNotification({text}));
    return;
  }
  // Another session may be open by the time the user answers.
  const contentId = (yield* select(contentSelector))?.contentId;
  if (!(yield* call(askConfirmation)) || contentId === undefined) {
    return;
  }
  // While the user was asked it may have gone up.
  const page = yield* select(findCurrentPage, chosen);
  if (page.isFakePage) {
    yield* removeOfflinePage(page);
  } else {
    yield* removePage(page, contentId);
  }
}

export function* deletePageSaga() {
  yield* takeEvery(deletePage, guarded(onDeletePage));
}
