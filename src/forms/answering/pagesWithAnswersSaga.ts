import type {Action} from '@reduxjs/toolkit';
import {all, put, select, take, takeLatest} from 'typed-redux-saga';
import {
  getPagesWithFormAnswersFailed,
  getPagesWithFormAnswersRequest,
  getPagesWithFormAnswersSuccess,
  setControl,
  setPagesWithAnswers,
} from '@/core/actions/formActions';
import type {PageAnswerMark} from '@/core/records/answer';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {guarded} from '@/core/store/workflows';
import {waitingAnswersSelector} from '@/forms/backup/waitingAnswers';
import {checkTabsEquality} from '@/sync/checkTabsEquality';

type QuestionOpened = ReturnType<typeof setControl>;

/** An answer to an earlier question can still be on its way: it is told by its request. */
function* askForPages({control, contentFormId, selectedTabs}: QuestionOpened['payload']) {
  const userId = yield* select(currentUserIdSelector);
  const {controlId} = control;
  const request = {userId, contentFormId, controlId, formTabsIds: selectedTabs};
  const isAnswer = (action: Action) =>
    (getPagesWithFormAnswersSuccess.match(action) || getPagesWithFormAnswersFailed.match(action)) &&
    action.payload.request === request;
  const {answer} = yield* all({
    answer: take(isAnswer),
    request: put(getPagesWithFormAnswersRequest(request)),
  });
  return getPagesWithFormAnswersSuccess.match(answer) ? answer.payload.response.data : [];
}

/** Which pages carry answers to the question: anybody's that the service has, and the user's own. */
function* markPages({payload}: QuestionOpened) {
  const isOffline = yield* select(isOfflineModeSelector);
  const marks = new Map<number, PageAnswerMark>();
  for (const {PageId, HasOwnAnswer} of isOffline ? [] : yield* askForPages(payload)) {
    marks.set(PageId, {hasOwnAnswer: HasOwnAnswer});
  }
  for (const {controlId, tabsIds, pageId} of yield* select(waitingAnswersSelector)) {
    const isToQuestion =
      controlId === payload.control.controlId &&
      checkTabsEquality(tabsIds, payload.selectedTabs ?? []);
    if (isToQuestion && pageId) {
      marks.set(pageId, {hasOwnAnswer: true, isOfflineOwnAnswer: true});
    }
  }
  yield* put(setPagesWithAnswers(marks));
}

/** Prepares the choice of pages for the question that opens. */
export function* pagesWithAnswersSaga() {
  yield* takeLatest(setControl, guarded(markPages));
}
