import {call, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  syncBackupFormAnswersUpdateTempData,
  syncBackupFormStatuses,
} from '@/core/actions/backupActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import {
  addFormAnswerFailed,
  signalRAnswersCleared,
  signalRAnswersCreated,
  submitFormAnswers,
  updateFormOnDeletePage,
} from '@/core/actions/formActions';
import {addContentPageToState, removePageSuccess} from '@/core/actions/pageActions';
import {addActionToAnswersQueue, startProcessingAnswersQueue} from '@/core/actions/queueActions';
import {ContentType} from '@/core/records/mediaTypes';
import {
  isOfflineAvailableForTenantSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {formAnswersQueueSelector} from '@/core/selectors/queuesSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {guarded, oneOfMany} from '@/core/store/workflows';
import {
  answerIdMapper,
  convertSignalRAnswerToBackupAnswer,
  type SignalRAnswer,
} from '@/forms/backup/answerConverters';
import {backupFormAnswersMapSelector} from '@/forms/backup/backupSelectors';
import {updateFormsInfo} from '@/forms/list/updateFormsData';
import {updateBackupFormAnswers, updateFormQuestionStatuses} from '@/sync/backup/updateSteps';
import {CONNECTION_LOST_MESSAGE} from '@/sync/syncMessages';
import {convertFormAnswer} from './submitting/convertFormAnswer';

/** From here on an answer shows everywhere, and nothing but the service or the user ends its wait. */
function* queueAnswers({payload}: ReturnType<typeof submitFormAnswers>) {
  const {newAnswers, contentFormId, selectedTabs} = payload;
  for (const {answersData, answerInfo, ...given} of newAnswers) {
    const answer = yield* call(convertFormAnswer, answersData, given, contentFormId, selectedTabs);
    yield* put(oneOfMany(addActionToAnswersQueue({answer, answerInfo, isUnsent: true})));
  }
  if (!(yield* select(isOfflineModeSelector))) {
    yield* put(startProcessingAnswersQueue(yield* select(formAnswersQueueSelector)));
  } else if (!(yield* select(isOfflineAvailableForTenantSelector))) {
    // The network went while the user was answering: the answer must not go with it.
    const response = {isNetworkError: true, data: {Error: {Message: CONNECTION_LOST_MESSAGE}}};
    for (const request of yield* select(formAnswersQueueSelector)) {
      yield* put(oneOfMany(addFormAnswerFailed({request, response, error: null})));
    }
  }
}

// What the user did on another device

type ClearedAnswer = {
  UserId: number;
  ContentId: number;
  ContentFormId: number;
  FormControlId: number;
  FormTabIds?: number[] | null;
};

function* onAnswersCleared({payload}: ReturnType<typeof signalRAnswersCleared>) {
  const cleared = payload.data as ClearedAnswer;
  if (cleared.UserId !== (yield* select(currentUserIdSelector))) {
    return;
  }
  const contentId = cleared.ContentId;
  const answerId = answerIdMapper(cleared.FormControlId, cleared.FormTabIds);
  const answer = (yield* select(backupFormAnswersMapSelector))
    .get(contentId)
    ?.data.find(one => one.contentFormId === cleared.ContentFormId && one.answerId === answerId);
  if (answer) {
    const tempData = [{...answer, isDeleted: true}];
    yield* put(syncBackupFormAnswersUpdateTempData({contentId, tempData}));
  }
}

function* onAnswersCreated({payload}: ReturnType<typeof signalRAnswersCreated>) {
  const created = payload.data as SignalRAnswer;
  if (created.UserId === (yield* select(currentUserIdSelector))) {
    const tempData = [convertSignalRAnswerToBackupAnswer(created)];
    yield* put(syncBackupFormAnswersUpdateTempData({tempData}));
  }
}

// What becomes of answers when their pages come and go

/** A recorded call brings the answers that were given during it. */
function* onPageAdded({payload}: ReturnType<typeof addContentPageToState>) {
  if (payload.ContentType === ContentType.UnencodedRecordedVideo) {
    yield* call(updateBackupFormAnswers);
    yield* call(updateFormQuestionStatuses);
  }
}

function* onPageRemoved() {
  yield* call(updateFormQuestionStatuses);
  yield* put(syncBackupFormStatuses());
  yield* call(updateBackupFormAnswers);
}

/** Takes the user's answers, and keeps the phone's copy of them in step with the session. */
export function* answersSaga() {
  yield* takeEvery(submitFormAnswers, guarded(queueAnswers));
  yield* takeEvery(signalRAnswersCleared, guarded(onAnswersCleared));
  yield* takeEvery(signalRAnswersCreated, guarded(onAnswersCreated));
  yield* takeLatest(addContentPageToState, guarded(onPageAdded));
  yield* takeLatest(deleteSessionFolder, guarded(updateFormsInfo));
  yield* takeLatest([removePageSuccess.type, updateFormOnDeletePage.type], guarded(onPageRemoved));
}
