import {createSelector} from '@reduxjs/toolkit';
import {objectToMap} from '@/core/helpers/collections';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {RootState} from '@/core/store/rootReducer';
import {isOfflineAvailableForTenantSelector} from './appSettingsSelectors';

const queuesSelector = (state: RootState) => state.session.queues;

const isDiscarded = (item: AnswerQueueItem) => item.isDiscarded === true;

// Waiting for upload
export const pagesQueueSelector = (state: RootState) => queuesSelector(state).pagesQueue;
export const findWaitingPage = (state: RootState, id: number) =>
  pagesQueueSelector(state).find(({pageId}) => pageId === id);
export const formAnswersQueueSelector = createSelector(
  (state: RootState) => queuesSelector(state).formAnswersQueue,
  // Nearly always all of them: then the list stays the same.
  items => (items.some(isDiscarded) ? items.filter(item => !isDiscarded(item)) : items),
);

// Refused by the service, kept until the user retries or discards them
export const failedToUploadPagesListSelector = (state: RootState) =>
  queuesSelector(state).failedToUploadPagesList;
export const failedToUploadAnswersListSelector = (state: RootState) =>
  queuesSelector(state).failedToUploadAnswersList;

export const needSyncPagesSelector = (state: RootState) => pagesQueueSelector(state)?.length > 0;
export const needSyncFormAnswersSelector = (state: RootState) =>
  formAnswersQueueSelector(state)?.length > 0;
export const needSyncSelector = (state: RootState) =>
  needSyncPagesSelector(state) || needSyncFormAnswersSelector(state);

/** What waits goes up when the user says so. Without offline work nobody could: it goes by itself. */
export const waitsForUserSelector = (state: RootState) =>
  isOfflineAvailableForTenantSelector(state) && needSyncSelector(state);

/** Set at the start of the app: it ended before what was being taken had its page. */
export const captureSelector = (state: RootState) => state.session.capture;

/** Anything captured, filled in or said that the service doesn't have yet. */
export const hasWaitingWorkSelector = (state: RootState) =>
  needSyncSelector(state) ||
  failedToUploadPagesListSelector(state).length > 0 ||
  failedToUploadAnswersListSelector(state).length > 0 ||
  Object.keys(state.forms.keptAnswers.byPlace).length > 0 ||
  state.unsentMessages.messages.some(({isDraft}) => !isDraft);

/** Which page of the service each page made offline has become, as stored. */
export const relatedPageIds = (state: RootState) => state.session.relatedPageIds;
export const relatedPageIdsSelector = createSelector(
  relatedPageIds,
  ids => objectToMap(ids) as Map<number, number | null>,
);
