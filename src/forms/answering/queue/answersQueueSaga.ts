import type {Action} from '@reduxjs/toolkit';
import {call, put, race, select, take, takeEvery} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {
  syncBackupFormAnswersUpdateTempData,
  syncBackupFormQuestionStatusesUpdateTempData,
} from '@/core/actions/backupActions';
import {addFormAnswer, addFormAnswerFailed, addFormAnswerSuccess} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as queue from '@/core/actions/queueActions';
import {SignInRefusedApiError} from '@/core/api/apiErrors';
import type {AnswerQueueItem} from '@/core/records/answer';
import {StatusType} from '@/core/records/form';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {
  failedToUploadPagesListSelector,
  formAnswersQueueSelector,
  pagesQueueSelector,
  relatedPageIdsSelector,
} from '@/core/selectors/queuesSelectors';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {saveStateSurely} from '@/core/store/saveState';
import {guarded, oneOfMany} from '@/core/store/workflows';
import {
  convertAnswerRequestToBackupAnswer,
  convertBackupAnswerToQuestionStatus,
} from '@/forms/backup/answerConverters';
import {ADD_ANSWER_ERROR_MESSAGE} from '@/forms/formMessages';
import {catchCloseQueue} from '@/sync/catchCloseQueue';
import {handleQueue} from '@/sync/handleQueue';
import {sendAnswer} from './sendAnswer';

/** The answer's name from its first wait to its end, also when its page gets another id meanwhile. */
const getKey = ({answer}: AnswerQueueItem) => `${answer.FormControlId} ${answer.CreatedOn}`;

const findWaiting = (state: RootState, item: AnswerQueueItem) =>
  formAnswersQueueSelector(state).find(one => getKey(one) === getKey(item));

/** An answer goes after its page: before, the service doesn't know what it is about. */
const isReady = (item: AnswerQueueItem, state: RootState) => {
  const waiting = findWaiting(state, item);
  const pageId = waiting?.answer.PageId;
  const pages = [
    ...pagesQueueSelector(state),
    ...failedToUploadPagesListSelector(state).map(({page}) => page),
  ];
  return (
    waiting !== undefined &&
    !relatedPageIdsSelector(state).has(pageId ?? 0) &&
    !pages.some(page => page.pageId === pageId)
  );
};

const isAnswerTo = (item: AnswerQueueItem, action: Action) =>
  (addFormAnswerSuccess.match(action) || addFormAnswerFailed.match(action)) &&
  getKey(action.payload.request) === getKey(item);

const removeFromQueue = ({answer}: AnswerQueueItem) =>
  queue.removeActionFromAnswersQueue({
    controlId: answer.FormControlId,
    tabs: answer.FormTabsIds,
    pageId: answer.PageId,
    // A newer answer to the question goes on waiting.
    createdOn: answer.CreatedOn,
  });

function* onAnswerSent({payload}: ReturnType<typeof addFormAnswerSuccess>) {
  const {answer} = payload.request;
  const contentId = answer.ContentId;
  const {FormAnswerStatus} = payload.response.data as {FormAnswerStatus?: number};
  // The hub says so too, but it may be away, and the answer must not vanish from the screen.
  const sent = {
    ...convertAnswerRequestToBackupAnswer(answer),
    status: FormAnswerStatus ?? StatusType.Pending,
  };
  yield* put(syncBackupFormAnswersUpdateTempData({contentId, tempData: [sent]}));
  const tempData = [convertBackupAnswerToQuestionStatus(sent)];
  yield* put(syncBackupFormQuestionStatusesUpdateTempData({contentId, tempData}));
  yield* put(removeFromQueue(payload.request));
  if (!(yield* select(isOfflineModeSelector)) && (yield* select(isContentOpenedSelector))) {
    signalR.notifyAnswerStatusStatisticsUpdated(contentId, answer.ContentFormId, answer.UserId);
  }
}

function* onAnswerRefused({payload}: ReturnType<typeof addFormAnswerFailed>) {
  const {request: item, response} = payload;
  // The owner's next run sends it. Without offline work nothing would do so by itself after a loss of
  // the network.
  const isOfflineWorkOn = yield* select(isOfflineAvailableForTenantSelector);
  const isSignInOver = response.status === SignInRefusedApiError.StatusCode;
  const isWaiting = (yield* select(findWaiting, item)) !== undefined;
  if (!isWaiting || isSignInOver || (response.isNetworkError && isOfflineWorkOn)) {
    return;
  }
  const errorMessage = (response.data as {Error?: {Message?: string}} | undefined)?.Error?.Message;
  const answerInfo = {...item.answerInfo, errorMessage};
  // Without a network all that wait fail together.
  yield* put(oneOfMany(queue.addAnswerToFailedAnswersList({...item, answerInfo})));
  yield* put(oneOfMany(removeFromQueue(item)));
  yield* put(oneOfMany(addNotification({text: ADD_ANSWER_ERROR_MESSAGE})));
}

function* onPageDeleted({payload: pageId}: ReturnType<typeof queue.removeAnswersFromDeletedPage>) {
  for (const item of yield* select(formAnswersQueueSelector)) {
    if (item.answer.PageId === pageId) {
      yield* put(removeFromQueue(item));
    }
  }
}

function* sendOnce(item: AnswerQueueItem, isUnsent = false) {
  if (isUnsent) {
    // On the disk before it leaves: after the end of the app the next run must look for it first.
    const items = yield* select(formAnswersQueueSelector);
    yield* put(
      queue.setNewAnswersQueue(items.map(one => (getKey(one) === getKey(item) ? item : one))),
    );
    yield* call(saveStateSurely);
  }
  return yield* call(sendAnswer, item, !isUnsent);
}

/** Sends the answers that wait, one after the other. */
export function* answersQueueSaga() {
  /** On its way, also when the run that began it was stopped. */
  const underWay = new Set<string>();
  /** What the run under way sends. A start during it adds to it, so that nothing is sent twice. */
  let running: AnswerQueueItem[] | undefined;

  function* onSend({payload}: ReturnType<typeof addFormAnswer>) {
    const {isUnsent, ...request} = (yield* select(findWaiting, payload)) ?? payload;
    const key = getKey(request);
    if (underWay.has(key)) {
      return;
    }
    underWay.add(key);
    // What a sign-out overtakes is nobody's here any more: its owner's next run looks for it.
    const {result} = yield* race({
      result: sendOnce(request, isUnsent),
      isSignedOut: take(resetAppData),
    });
    underWay.delete(key);
    if (result?.isError) {
      const {status, isNetworkError, data} = result;
      yield* put(
        addFormAnswerFailed({request, response: {status, isNetworkError, data}, error: null}),
      );
    } else if (result) {
      yield* put(addFormAnswerSuccess({request, response: result}));
    }
  }

  function* onStart({payload: items}: ReturnType<typeof queue.startProcessingAnswersQueue>) {
    if (running) {
      running.push(...items);
      return;
    }
    const ownItems = [...items];
    running = ownItems;
    const tried = new Set<string>();
    const run = handleQueue({
      queueActionsList: ownItems,
      requestAction: item => {
        tried.add(getKey(item));
        return addFormAnswer(item);
      },
      successAction: addFormAnswerSuccess,
      failAction: addFormAnswerFailed,
      stopHandleAction: () => {
        running = undefined;
        return queue.stopProcessingAnswersQueue();
      },
      setUploadStateAction: queue.setUploadStateAnswers,
      isAnswerTo,
      isStillWaiting: (item, state) => !tried.has(getKey(item)) && isReady(item, state),
    });
    try {
      yield* race([call(run), call(catchCloseQueue)]);
    } finally {
      // The next run can have begun with the end of this one.
      if (running === ownItems) {
        running = undefined;
      }
    }
  }

  yield* takeEvery(queue.startProcessingAnswersQueue, guarded(onStart));
  yield* takeEvery(addFormAnswer, guarded(onSend));
  yield* takeEvery(addFormAnswerSuccess, guarded(onAnswerSent));
  yield* takeEvery(addFormAnswerFailed, guarded(onAnswerRefused));
  yield* takeEvery(queue.removeAnswersFromDeletedPage, guarded(onPageDeleted));
}
