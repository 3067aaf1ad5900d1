import {call, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  syncBackupFormAnswersUpdateTempData,
  syncBackupFormStatuses,
} from '@/core/actions/backupActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import {
  signalRAnswersCleared,
  signalRAnswersCreated,
  submitFormAnswers,
  updateFormOnDeletePage,
} from '@/core/actions/formActions';
import {addContentPageToState, removePageSuccess} from '@/core/actions/pageActions';
import {addActionToAnswersQueue, startProcessingAnswersQueue} from '@/core/actions/queueActions';
import {ContentType} from '@/core/records/mediaTypes';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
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
import {convertFormAnswer} from './submitting/convertFormAnswer';

/** From here on an answer shows everywhere, and nothing but the service or the user ends its wait. */
function* queueAnswers({payload}: ReturnType<typeof submitFormAnswers>) {
  const {newAnswers, contentFormId, selectedTabs} = payload;
  for (const {answersData, answerInfo, ...given} of newAnswers) {
    const answer = yield* call(convertFormAnswer, answersData, given, contentFormId, selectedTabs);
    yield* put(oneOfMany(addActionToAnswersQueue({answer, answerInfo, isUnsent: true})));
  }
  // Without a network it waits until there is one.
  if (!(yield* select(isOfflineModeSelector))) {
    yield* put(startProcessingAnswersQueue());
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
