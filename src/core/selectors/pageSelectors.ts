import {createSelector} from '@reduxjs/toolkit';
import type {FakePage, SessionPage} from '@/core/records/page';
import type {RootState} from '@/core/store/rootReducer';
import {pagesQueueSelector, relatedPageIdsSelector} from './queuesSelectors';
import {contentSelector} from './sessionSelectors';

/** Taken in the open session and still on its way. Older versions of the app stored no session. */
const waitingPagesSelector = createSelector(
  pagesQueueSelector,
  (state: RootState) => contentSelector(state)?.contentId,
  (queue, openId) =>
    (queue as FakePage[]).filter(
      ({contentId, isDeleted}) => !isDeleted && (contentId === undefined || contentId === openId),
    ),
);

/** The open session's pages, and behind them those that wait for their upload. */
export const pageListSelector = createSelector(
  (state: RootState) => state.currentContentPages.pages.pageList,
  waitingPagesSelector,
  (pages, waiting): SessionPage[] => (waiting.length > 0 ? [...pages, ...waiting] : pages),
);
/** The page as it is now. One that waited may have gone up meanwhile, and has the service's id since. */
export const findCurrentPage = (state: RootState, page: SessionPage) => {
  const id = relatedPageIdsSelector(state).get(page.pageId) ?? page.pageId;
  return pageListSelector(state).find(({pageId}) => pageId === id) ?? page;
};
export const isPagesRefreshingSelector = (state: RootState) =>
  state.currentContentPages.pages.isPagesRefreshing;
export const isPageInitializedSelector = (state: RootState) =>
  state.currentContentPages.pages.initialized;
/** The upload that is running; '' when none is. */
export const fileUploaderIdSelector = (state: RootState) =>
  state.currentContentPages.pages.fileUploaderId;

/** By their place in the session; the pages of a document by their number. */
export const compareOrderAndPdfIndex = (one: SessionPage, other: SessionPage) => {
  const pdfIndexOf = (page: SessionPage) => (page.isFakePage ? 0 : (page.pdfPageIndex ?? 0));
  const difference = (one.order ?? 0) - (other.order ?? 0) || pdfIndexOf(one) - pdfIndexOf(other);
  return Math.sign(difference);
};
export const sortedPageListSelector = createSelector(pageListSelector, pages =>
  [...pages].sort(compareOrderAndPdfIndex),
);
