import {createAction} from '@reduxjs/toolkit';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';

export type FailedPage = {page: FakePage; errorMessage?: string};

// Pages that wait for their upload
export const addPageToPagesQueue = createAction<FakePage>('[PAGES_QUEUE]ADD_ACTION');
export const addPagesToPagesQueue = createAction<FakePage[]>('[PAGES_QUEUE]ADD_ACTIONS');
/** What has become known of a waiting page. */
export const changePageInPagesQueue = createAction<Pick<FakePage, 'pageId'> & Partial<FakePage>>(
  '[PAGES_QUEUE]CHANGE_PAGE',
);
export const removePageFromPagesQueue = createAction<number>('[PAGES_QUEUE]REMOVE_ACTION');
export const removePagesQueue = createAction('[PAGES_QUEUE]REMOVE_QUEUE');
export const startProcessingPagesQueue = createAction('[PAGES_QUEUE]START_PROCESSING');
export const stopProcessingPagesQueue = createAction('[PAGES_QUEUE]STOP_PROCESSING');
export const cancelProcessingPagesQueue = createAction('[PAGES_QUEUE]CANCEL_PROCESSING');
/** Which page of the service each waiting page has become. */
export const setRelatedPageIds = createAction<Map<number, number | null>>(
  '[PAGES_QUEUE]SET_RELATED_PAGE_IDS',
);
export const addPageToFailedPagesList = createAction<FailedPage>(
  '[PAGES_QUEUE]ADD_PAGE_TO_FAILED_PAGES_LIST',
);
export const cleanFailedPagesList = createAction('[PAGES_QUEUE]CLEAN_FAILED_PAGES_LIST');

// Answers that wait for the service
export const addActionToAnswersQueue = createAction<AnswerQueueItem>('[ANSWERS_QUEUE]ADD_ACTION');
export const addActionsToAnswersQueue = createAction<AnswerQueueItem[]>(
  '[ANSWERS_QUEUE]ADD_ACTIONS',
);
/** It leaves at this moment: from then on the service may have it. */
export const noteSendingOfAnswer = createAction<{item: AnswerQueueItem; sentAt: number}>(
  '[ANSWERS_QUEUE]NOTE_SENDING',
);
export const setNewAnswersQueue = createAction<AnswerQueueItem[]>(
  '[ANSWERS_QUEUE]SET_NEW_ANSWERS_QUEUE',
);
/** With `createdOn` only the answer of that moment goes, and a newer one to the question stays. */
export const removeActionFromAnswersQueue = createAction<{
  controlId: number;
  tabs: number[];
  pageId: number | null;
  createdOn?: string;
}>('[ANSWERS_QUEUE]REMOVE_ACTION');
export const removeAnswersFromDeletedPage = createAction<number>(
  '[ANSWERS_QUEUE]REMOVE_ANSWERS_FROM_DELETED_PAGE',
);
export const removeAnswersQueue = createAction('REMOVE_ANSWERS_QUEUE');
export const startProcessingAnswersQueue = createAction('[ANSWERS_QUEUE]START_PROCESSING');
export const stopProcessingAnswersQueue = createAction('[ANSWERS_QUEUE]STOP_PROCESSING');
/** The payload is what was queued at that moment: the phone's copy takes it back. */
export const cancelProcessingAnswersQueue = createAction<AnswerQueueItem[]>(
  '[ANSWERS_QUEUE]CANCEL_PROCESSING',
);
export const addAnswerToFailedAnswersList = createAction<AnswerQueueItem>(
  '[ANSWERS_QUEUE]ADD_ANSWER_TO_FAILED_ANSWERS_LIST',
);
export const addAnswersToFailedAnswersList = createAction<AnswerQueueItem[]>(
  '[ANSWERS_QUEUE]ADD_ANSWERS_TO_FAILED_ANSWERS_LIST',
);
export const cleanFailedAnswersList = createAction('[ANSWERS_QUEUE]CLEAN_FAILED_ANSWERS_LIST');

// One run over both queues
/** `isSyncModal`: it can be postponed. `isHidden`: nobody has asked for it, and nothing shows it. */
export const startSynchronization = createAction<
  {isSyncModal?: boolean; isHidden?: boolean} | undefined
>('START_SYNCHRONIZATION');
/** The user puts its window away, and it goes on. */
export const hideSynchronization = createAction('HIDE_SYNCHRONIZATION');
export const finishSynchronization = createAction('FINISH_SYNCHRONIZATION');
/** The user puts the run off: everything stays queued. */
export const stopSynchronization = createAction('STOP_SYNCHRONIZATION');
/** The user discards what still waits. */
export const cancelSynchronization = createAction('CANCEL_SYNCHRONIZATION');
/** From 0 to 1, of the file that is under way. */
export const setProgress = createAction<number>('SET_PROGRESS');
/** "3/10" */
export const setUploadStatePages = createAction<string>('SET_UPLOAD_STATE_PAGES');
export const setUploadStateAnswers = createAction<string>('SET_UPLOAD_STATE_ANSWERS');
export const retryUploadFailedToUploadItems = createAction('RETRY_UPLOAD_FAILED_TO_UPLOAD_ITEMS');
export const discardFailedToUploadItems = createAction('DISCARD_FAILED_TO_UPLOAD_ITEMS');
export const startUploadFailedToUploadItems = createAction('START_UPLOAD_FAILED_TO_UPLOAD_ITEMS');
/** Hides the failed items until the next run. */
export const postponeFailedToUploadItems = createAction('POSTPONE_FAILED_TO_UPLOAD_ITEMS');
