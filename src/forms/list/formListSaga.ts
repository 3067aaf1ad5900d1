import {call, fork, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  syncBackupFormStatusesUpdateTempData,
  syncBackupForms,
  syncBackupFormsUpdateTempData,
} from '@/core/actions/backupActions';
import {
  detachFormFromContentFailed,
  detachFormFromContentSuccess,
  resetForms,
  signalRFormAttach,
  signalRFormStatusUpdated,
  updateCountersLimits,
} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import {resetCurrentContent, updateSessionDetails} from '@/core/actions/sessionActions';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {guarded, toError} from '@/core/store/workflows';
import {syncBackupFormStatusesSaga, syncBackupFormsSaga} from '@/forms/backup/backupKinds';
import {
  backupFormStatusesMapSelector,
  backupFormsMapSelector,
} from '@/forms/backup/backupSelectors';
import {counterMapper, type ServerFormCounter} from '@/forms/formMappers';
import {updateFormsData} from './updateFormsData';

/** Runs by itself, so a failure shows no notice, and the list stays as it was. */
export function* updateForms() {
  try {
    yield* call(updateFormsData);
  } catch (thrown) {
    console.warn(toError(thrown).message);
  }
}

function* onResetContent() {
  yield* put(resetForms());
}

/** Another session may be open by now: the hub is told of the one in the request. */
function* onDetached({payload: {request}}: ReturnType<typeof detachFormFromContentSuccess>) {
  const {contentId, contentFormId, formPrototypeId} = request;
  if (yield* select(contentSelector)) {
    signalR.detachForm(contentId, formPrototypeId);
  }
  // The new list may not come: the network that carried this can be gone by now.
  const copy = (yield* select(backupFormsMapSelector)).get(contentId);
  if (copy) {
    const tempData = copy.data.filter(form => form.contentFormId !== contentFormId);
    yield* put(syncBackupFormsUpdateTempData({contentId, tempData, isAllData: true}));
  }
  yield* put(syncBackupForms({skipProcessing: true}));
}

function* onDetachFailed() {
  const text = `Can't detach ${yield* select(formWordSelector)}`;
  yield* put(addNotification({text, notificationCloseButton: true}));
  // The service may have taken it off, and only the answer was lost.
  yield* put(syncBackupForms({skipProcessing: true}));
}

function* onFormStatusUpdated({payload}: ReturnType<typeof signalRFormStatusUpdated>) {
  const content = yield* select(contentSelector);
  const copies = yield* select(backupFormStatusesMapSelector);
  const stored = copies
    .get(content?.contentId ?? 0)
    ?.data.find(({contentFormId}) => contentFormId === Number(payload.contentFormId));
  const status = Number(payload.formStatus);
  if (stored && Number(stored.status) !== status) {
    yield* put(syncBackupFormStatusesUpdateTempData({tempData: [{...stored, status}]}));
  }
}

/** New limits replace the old ones of the same counter; the form's other counters stay. */
function* onCountersLimitsUpdated({payload}: ReturnType<typeof updateCountersLimits>) {
  const counters = counterMapper(payload.data as ServerFormCounter[]);
  const content = yield* select(contentSelector);
  const copy = (yield* select(backupFormsMapSelector)).get(content?.contentId ?? 0);
  if (!copy) {
    return;
  }
  const tempData = copy.data.flatMap(form => {
    const changed = counters.filter(({formId}) => formId === form.formPrototypeId);
    if (form.counters.length === 0 || changed.length === 0) {
      return [];
    }
    const changedIds = new Set(changed.map(({counterId}) => counterId));
    const unchanged = form.counters.filter(({counterId}) => !changedIds.has(counterId));
    return {...form, counters: [...unchanged, ...changed]};
  });
  yield* put(syncBackupFormsUpdateTempData({tempData}));
}

/** Keeps the open session's forms in step with the service. */
export function* formListFeatureSaga() {
  yield* fork(syncBackupFormsSaga);
  yield* fork(syncBackupFormStatusesSaga);
  yield* takeLatest(updateSessionDetails, guarded(updateForms));
  yield* takeLatest(signalRFormAttach, guarded(updateForms));
  yield* takeEvery(resetCurrentContent, guarded(onResetContent));
  yield* takeEvery(detachFormFromContentSuccess, guarded(onDetached));
  yield* takeEvery(detachFormFromContentFailed, guarded(onDetachFailed));
  yield* takeLatest(signalRFormStatusUpdated, guarded(onFormStatusUpdated));
  yield* takeEvery(updateCountersLimits, guarded(onCountersLimitsUpdated));
}
