import {createSelector} from '@reduxjs/toolkit';
import type {SessionPage} from '@/core/records/page';
import type {RootState} from '@/core/store/rootReducer';

// The open session's pages
export const pageListSelector = (state: RootState) => state.currentContentPages.pages.pageList;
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
