import {fork, put, select, takeEvery} from 'typed-redux-saga';
import {syncBackupFormQuestionStatusesUpdateTempData} from '@/core/actions/backupActions';
import {signalRAnswerStatusUpdated} from '@/core/actions/formActions';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {guarded} from '@/core/store/workflows';
import {questionStatusMapper, type ServerQuestionStatus} from './answerConverters';
import {
  syncBackupFormAnswersSaga,
  syncBackupFormCountersValuesSaga,
  syncBackupFormQuestionStatusesSaga,
} from './backupKinds';

type AnswerStatus = Omit<ServerQuestionStatus, 'TabsIds'> & {
  ContentId: number;
  FormTabIds?: number[] | null;
};

/** Somebody has judged an answer: the question's dot changes, the answer stays as it is. */
function* onAnswerStatusUpdated({payload}: ReturnType<typeof signalRAnswerStatusUpdated>) {
  const {ContentId, FormTabIds, ...status} = payload.data as AnswerStatus;
  if ((yield* select(contentSelector))?.contentId === ContentId) {
    const tempData = questionStatusMapper({data: [{...status, TabsIds: FormTabIds}]});
    yield* put(syncBackupFormQuestionStatusesUpdateTempData({tempData}));
  }
}

export function* selectedFormBackupSaga() {
  yield* fork(syncBackupFormAnswersSaga);
  yield* fork(syncBackupFormQuestionStatusesSaga);
  yield* takeEvery(signalRAnswerStatusUpdated, guarded(onAnswerStatusUpdated));
  yield* fork(syncBackupFormCountersValuesSaga);
}
