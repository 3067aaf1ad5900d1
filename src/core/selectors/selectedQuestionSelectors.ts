import {createSelector} from '@reduxjs/toolkit';
import {arrayToMapById, objectToMap} from '@/core/helpers/collections';
import {ContentType} from '@/core/records/mediaTypes';
import type {RootState} from '@/core/store/rootReducer';
import {pageListSelector, sortedPageListSelector} from './pageSelectors';

/** Pages that no answer can be given on. */
export const unsupportedContentTypeInForms: number[] = [ContentType.Unknown];

// The question that is being answered, and the page that the answer goes to
export const selectedQuestionSelector = (state: RootState) => state.forms.selectedQuestion;
export const selectedPageIdSelector = (state: RootState) =>
  selectedQuestionSelector(state).selectedPageId;
/** Null while no question is open. */
export const controlIdSelector = (state: RootState) =>
  selectedQuestionSelector(state).control?.controlId ?? null;
export const selectedQuestionFolderSelector = (state: RootState) =>
  selectedQuestionSelector(state).selectedQuestionFolder;

/** Which pages carry an answer to the question. */
export const pagesWithAnswersSelector = createSelector(
  (state: RootState) => selectedQuestionSelector(state).pagesWithAnswers,
  objectToMap,
);

export const pageListMap = createSelector(pageListSelector, pages =>
  arrayToMapById(pages, ({pageId}) => pageId),
);

/** Nothing when the page has left the session meanwhile. */
export const selectedPageSelector = createSelector(
  pageListSelector,
  selectedPageIdSelector,
  (pages, selectedPageId) => pages.find(({pageId}) => pageId === selectedPageId),
);

export const pagesAvailableInFormSelector = createSelector(sortedPageListSelector, pages =>
  pages.filter(({contentType}) => !unsupportedContentTypeInForms.includes(contentType)),
);

/** Those with answers first. */
export const formSortPagesSelector = createSelector(
  pagesAvailableInFormSelector,
  pagesWithAnswersSelector,
  (pages, pagesWithAnswers) => [
    ...pages.filter(({pageId}) => pagesWithAnswers.has(pageId)),
    ...pages.filter(({pageId}) => !pagesWithAnswers.has(pageId)),
  ],
);
