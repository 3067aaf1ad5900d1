import type {Action} from '@reduxjs/toolkit';
import {buffers} from 'redux-saga';
import {
  actionChannel,
  call,
  flush,
  fork,
  put,
  race,
  select,
  take,
  takeEvery,
} from 'typed-redux-saga';
import {
  syncBackupFormAnswersUpdateTempData,
  syncBackupFormQuestionStatusesUpdateTempData,
} from '@/core/actions/backupActions';
import {addFormAnswer, addFormAnswerFailed, addFormAnswerSuccess} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as queue from '@/core/actions/queueActions';
import {getServiceWords} from '@/core/api/apiErrors';
import {canSucceedLater} from '@/core/api/fetchRetry';
import type {AnswerQueueItem} from '@/core/records/answer';
import {StatusType} from '@/core/records/form';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {formAnswersQueueSelector} from '@/core/selectors/queuesSelectors';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {guarded, oneOfMany} from '@/core/store/workflows';
import {
  convertAnswerRequestToBackupAnswer,
  convertBackupAnswerToQuestionStatus,
} from '@/forms/backup/answerConverters';
import {ADD_ANSWER_ERROR_MESSAGE} from '@/forms/formMessages';
import {catchCloseQueue} from '@/sync/catchCloseQueue';
import {handleQueue} from '@/sync/handleQueue';
import {isSameAnswer} from '@/sync/queuesReducer';
import {answersInTurnSelector, answerTurnsSelector, isReplacedSelector} from './answerTurns';
import {type SentAnswer, sendAnswer} from './sendAnswer';

const PAGE_NOT_LOADED_MESSAGE = 'The page under which the answer was given was not loaded.';

const isAnswerTo = (item: AnswerQueueItem, action: Action) =>
  (addFormAnswerSuccess.match(action) || addFormAnswerFailed.match(action)) &&
  isSameAnswer(action.payload.request, item);

const removeFromQueue = ({answer}: AnswerQueueItem) =>
  queue.removeActionFromAnswersQueue({
    controlId: answer.FormControlId,
    tabs: answer.FormTabsIds,
    pageId: answer.PageId,
    // A newer answer to the question goes on waiting.
    createdOn: answer.CreatedOn,
  });

/**
 * It goes up again only when the user says so, and then at once: the service has had its say. Many can
 * fail together, so they are drawn once.
 */
function* refuse({sentAt, ...item}: AnswerQueueItem, errorMessage?: string) {
  const answerInfo = {...item.answerInfo, errorMessage};
  yield* put(oneOfMany(queue.addAnswerToFailedAnswersList({...item, answerInfo})));
  yield* put(oneOfMany(addNotification({text: ADD_ANSWER_ERROR_MESSAGE})));
}

/** The hub says so too, but it may be away, and the answer must not vanish from the screen. */
function* keepAsSent({answer}: AnswerQueueItem, taken: SentAnswer | null) {
  const contentId = answer.ContentId;
  const sent = {
    ...convertAnswerRequestToBackupAnswer(answer),
    // An answer without a word on its state is taken, too.
    status: taken?.FormAnswerStatus ?? StatusType.Pending,
  };
  yield* put(syncBackupFormAnswersUpdateTempData({contentId, tempData: [sent]}));
  const tempData = [convertBackupAnswerToQuestionStatus(sent)];
  yield* put(syncBackupFormQuestionStatusesUpdateTempData({contentId, tempData}));
}

function* tellOthers({answer: {ContentId, ContentFormId, UserId}}: AnswerQueueItem) {
  if (!(yield* select(isOfflineModeSelector)) && (yield* select(isContentOpenedSelector))) {
    signalR.notifyAnswerStatusStatisticsUpdated(ContentId, ContentFormId, UserId);
  }
}

type Failure = ReturnType<typeof addFormAnswerFailed>['payload']['response'];

function* settleFailure(request: AnswerQueueItem, failure: Failure) {
  const item = (yield* select(formAnswersQueueSelector)).find(one => isSameAnswer(one, request));
  if (!item) {
    return;
  }
  if (yield* select(isReplacedSelector, item)) {
    if (failure.sentAt === undefined) {
      yield* put(removeFromQueue(item));
    }
  } else if (!canSucceedLater(failure)) {
    yield* refuse(item, getServiceWords(failure.data));
  }
}

/**
 * Ends when the answer's page is deleted or the run is closed: then it isn't tried again. The run goes on
 * with `addFormAnswerSuccess` or `addFormAnswerFailed`, so the queue is settled before these are put.
 */
function* onSend({payload: request}: ReturnType<typeof addFormAnswer>) {
  const {result} = yield* race({
    result: sendAnswer(request),
    isGone: take(
      (action: Action) =>
        queue.removeAnswersFromDeletedPage.match(action) &&
        action.payload === request.answer.PageId,
    ),
    isClosed: catchCloseQueue(),
  });
  if (result && !result.isError) {
    yield* keepAsSent(request, result.data);
    yield* put(addFormAnswerSuccess({request, response: result}));
    yield* tellOthers(request);
  } else {
    const {status, isNetworkError, data, sentAt} = result ?? {isNetworkError: true, sentAt: 0};
    const response = {status, isNetworkError, data, sentAt};
    yield* settleFailure(request, response);
    yield* put(addFormAnswerFailed({request, response, error: null}));
  }
}

/** Those whose page won't come by itself. */
function* settleWithoutPage() {
  for (const {item, turn} of yield* select(answerTurnsSelector)) {
    if (turn === 'withItsPage') {
      yield* refuse(item, PAGE_NOT_LOADED_MESSAGE);
    } else if (turn === 'never') {
      yield* put(removeFromQueue(item));
    }
  }
}

function* sendAnswers() {
  yield* settleWithoutPage();
  const run = handleQueue({
    itemsSelector: answersInTurnSelector,
    getKey: ({answer}) => `${answer.FormControlId} ${answer.CreatedOn}`,
    requestAction: addFormAnswer,
    successAction: addFormAnswerSuccess,
    failAction: addFormAnswerFailed,
    isAnswerTo,
    stopHandleAction: queue.stopProcessingAnswersQueue,
    setUploadStateAction: queue.setUploadStateAnswers,
  });
  yield* call(run);
}

/** One run after the other: two at a time would send an answer twice. */
function* watchStarts() {
  const starts = yield* actionChannel(queue.startProcessingAnswersQueue, buffers.sliding(1));
  while (true) {
    yield* take(starts);
    const {isClosed} = yield* race({
      run: call(guarded(sendAnswers)),
      isClosed: call(catchCloseQueue),
    });
    if (isClosed) {
      // What was asked for before must not go on with what is just being discarded.
      yield* flush(starts);
    }
  }
}

/** Sends the answers that wait, one after the other. */
export function* answersQueueSaga() {
  yield* fork(watchStarts);
  yield* takeEvery(addFormAnswer, guarded(onSend));
}
