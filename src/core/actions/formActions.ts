import {createAction} from '@reduxjs/toolkit';
import type {AnswerQueueItem, PageAnswerMark, SubmittedFormAnswer} from '@/core/records/answer';
import type {FormControl} from '@/core/records/form';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import {createRequestActions} from './createRequestActions';

// The open session's forms
export const resetForms = createAction('[FORMS]RESET_FORMS');
type FormOfSession = {contentId: number; formPrototypeId: number};
export const {
  request: attachFormToContentRequest,
  success: attachFormToContentSuccess,
  failed: attachFormToContentFailed,
} = createRequestActions<FormOfSession>('ATTACH_FORM_TO_CONTENT');
export const {
  request: detachFormFromContentRequest,
  success: detachFormFromContentSuccess,
  failed: detachFormFromContentFailed,
} = createRequestActions<FormOfSession & {contentFormId: number}>('DETACH_FORM_FROM_CONTENT');
export const {request: checkConditionsRequest} = createRequestActions<{
  contentId: number;
  userId: number;
}>('CHECK_CONDITIONS');

// What others did, as the hub tells it
export const signalRFormAttach = createAction('[FORMS][SIGNALR]FORM_ATTACH');
export const signalRFormStatusUpdated = createAction<{formStatus: number; contentFormId: number}>(
  '[FORMS][SIGNALR]FORM_STATUS_UPDATED',
);
/** `data`: the counters with their new limits. */
export const updateCountersLimits = createAction<{data: unknown}>('UPDATE_COUNTERS_LIMITS');
// Answers given on another device; `data` is the service's record.
export const signalRAnswersCreated = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWERS_CREATED',
);
export const signalRAnswersCleared = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWERS_CLEARED',
);
export const signalRAnswerStatusUpdated = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWER_STATUS_UPDATED',
);
/** A page has gone, and with it the answers that were given on it. */
export const updateFormOnDeletePage = createAction('UPDATE_FORM_ON_DELETE_PAGE');

// The question that is being answered, and the page that it is answered on
export const setControl = createAction<{
  control: FormControl;
  contentFormId: number;
  selectedTabs?: number[];
}>('[SELECTED_QUESTION]SET_CONTROL');
export const selectPage = createAction<{pageId: number | null}>('[SELECTED_QUESTION]SELECT_PAGE');
export const submitMediaFolder = createAction<ContentFolder | MainMediaFolder>(
  '[SELECTED_QUESTION]SUBMIT_MEDIA_FOLDER',
);
/** Which pages carry answers to the question, by their ids. */
export const setPagesWithAnswers = createAction<ReadonlyMap<number, PageAnswerMark>>(
  '[SELECTED_QUESTION]SET_PAGES_WITH_DISCUSSION',
);
export const {
  request: getPagesWithFormAnswersRequest,
  success: getPagesWithFormAnswersSuccess,
  failed: getPagesWithFormAnswersFailed,
} = createRequestActions<
  {userId?: number; contentFormId: number; controlId: number; formTabsIds?: number[]},
  {PageId: number; HasOwnAnswer: boolean}[]
>('GET_PAGES_WITH_FORM_ANSWERS');
export const resetSelectedQuestion = createAction('[SELECTED_QUESTION]RESET_SELCTED_QUESTION');

// Answers on their way
export const submitFormAnswers = createAction<{
  newAnswers: SubmittedFormAnswer[];
  contentFormId: number;
  selectedTabs?: number[];
}>('[SELECTED_QUESTION]SUBMIT_FORM_ANSWER');
/** Sends one answer. Its success and failure come from the queue's own sender. */
export const addFormAnswer = createAction<AnswerQueueItem>('ADD_FORM_ANSWER');
export const addFormAnswerSuccess = createAction<{
  request: AnswerQueueItem;
  response: {status?: number; data: unknown};
}>('ADD_FORM_ANSWER_SUCCESS');
/** `sentAt`: the service may have it all the same, or take it yet. */
export const addFormAnswerFailed = createAction<{
  request: AnswerQueueItem;
  response: {status?: number; isNetworkError: boolean; data?: unknown; sentAt?: number};
  error: null;
}>('ADD_FORM_ANSWER_FAILED');

// Buttons of forms whose outside service hasn't answered yet
export const addWaitingFormAction = createAction<number>('[FORMS]ADD_WAITING_FORM_ACTION');
export const removeWaitingFormAction = createAction<number>('[FORMS]REMOVE_WAITING_FORM_ACTION');

/** The groups of questions that the lists show, by their texts. */
export const setQuestionsFilters = createAction<string[]>('SET_QUESTIONS_FILTERS');
