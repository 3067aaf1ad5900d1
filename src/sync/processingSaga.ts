import {
  all,
  call,
  delay,
  fork,
  join,
  put,
  race,
  select,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import {disconnect, setOfflineModeRequest, setOnlineModeSuccess} from '@/core/actions/appActions';
import {logoutSuccess, reconnectSuccess} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {getContentMediaFoldersRequest} from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {updateSessionDetails} from '@/core/actions/sessionActions';
import {UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK} from '@/core/messages';
import {isOfflineAvailableForTenantSelector} from '@/core/selectors/appSettingsSelectors';
import {fileUploaderIdSelector} from '@/core/selectors/pageSelectors';
import {
  failedToUploadAnswersListSelector,
  failedToUploadPagesListSelector,
  formAnswersQueueSelector,
  needSyncPagesSelector,
  pagesQueueSelector,
} from '@/core/selectors/queuesSelectors';
import {contentSelector, isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {guarded} from '@/core/store/workflows';
import {keepAwake} from '@/platform/keepAwake';
import {leftoversSaga} from './leftoversSaga';
import {askForLostFolders} from './lostFolders';
import {isOnline, synchronize} from './synchronize';
import {isSyncSelector, isSyncStopSelector} from './syncSelectors';
import {cancelUpload} from './upload/fileUploader';
import {removeUploadFile} from './upload/removeUploadFile';

const KEEP_AWAKE_TAG = 'synchronization';

/** What was captured goes first; but films can take minutes, and others may have written to the user. */
const LONGEST_HEAD_START = 20_000;

/** Shows what others did meanwhile. */
function* showChanges() {
  const isStopped = yield* select(isSyncStopSelector);
  if (!isStopped && (yield* isOnline()) && (yield* select(isContentOpenedSelector))) {
    yield* put(updateSessionDetails());
  }
}

/** A private folder may be deleted or closed by now: its photos must not go up where everybody sees them. */
function* askForFolders() {
  const content = yield* select(contentSelector);
  const isOpened = yield* select(isContentOpenedSelector);
  if (content && isOpened && (yield* select(needSyncPagesSelector))) {
    yield* put(getContentMediaFoldersRequest({contentId: content.contentId}));
  }
}

/** Brings up what was done offline. */
function* onBackOnline() {
  yield* askForFolders();
  // Without offline work nobody has pressed "Sync": the network came back by itself, and no window opens.
  const isSyncModal = yield* select(isOfflineAvailableForTenantSelector);
  const run = yield* fork(synchronize, {isSyncModal, isHidden: !isSyncModal});
  yield* race({isDone: join(run), isLong: delay(LONGEST_HEAD_START)});
  yield* showChanges();
}

function* onReconnectSuccess({payload}: ReturnType<typeof reconnectSuccess>) {
  if (payload.initApp) {
    yield* onBackOnline();
  }
}

function* onSecondTry() {
  yield* synchronize();
  yield* showChanges();
}

function* stopUpload() {
  cancelUpload(yield* select(fileUploaderIdSelector));
}

function* removeProcessing() {
  if (yield* select(isSyncSelector)) {
    yield* put(queue.finishSynchronization());
  }
}

/** "Postpone": everything stays queued, and the app offline until the user says otherwise. */
function* onStopProcessing() {
  yield* stopUpload();
  yield* put(queue.stopProcessingPagesQueue());
  yield* put(queue.stopProcessingAnswersQueue());
  yield* removeProcessing();
  yield* put(setOfflineModeRequest({isLocked: true}));
}

/** "Discard" */
function* onCancelProcessing() {
  yield* stopUpload();
  const pages = yield* select(pagesQueueSelector);
  yield* put(queue.cancelProcessingPagesQueue());
  yield* put(queue.cancelProcessingAnswersQueue(yield* select(formAnswersQueueSelector)));
  yield* removeProcessing();
  yield* removeFiles(pages.map(({thumbnailUrl}) => thumbnailUrl));
}

function* removeFiles(storedPaths: string[]) {
  yield* all(storedPaths.map(path => call(removeUploadFile, path)));
}

function* onRetryUploadFailedToUploadItems() {
  if (!(yield* isOnline())) {
    yield* put(addNotification({text: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK}));
    return;
  }
  yield* askForLostFolders();
  const pages = yield* select(failedToUploadPagesListSelector);
  yield* put(queue.addPagesToPagesQueue(pages.map(({page}) => page)));
  yield* put(queue.addActionsToAnswersQueue(yield* select(failedToUploadAnswersListSelector)));
  yield* put(queue.cleanFailedPagesList());
  yield* put(queue.cleanFailedAnswersList());
  yield* put(queue.startUploadFailedToUploadItems());
}

function* onDiscardFailedToUploadItems() {
  const pages = yield* select(failedToUploadPagesListSelector);
  yield* put(queue.cleanFailedPagesList());
  yield* put(queue.cleanFailedAnswersList());
  yield* removeFiles(pages.map(({page}) => page.thumbnailUrl));
}

/** A screen that goes dark would end the upload. */
function* followRun({type}: {type: string}) {
  if (type === queue.startSynchronization.type) {
    yield* call(keepAwake.activate, KEEP_AWAKE_TAG);
  } else {
    yield* call(keepAwake.deactivate, KEEP_AWAKE_TAG);
  }
}

function* watchRuns() {
  yield* takeEvery(setOnlineModeSuccess, guarded(onBackOnline));
  yield* takeEvery(queue.startUploadFailedToUploadItems, guarded(onSecondTry));
  yield* takeEvery(reconnectSuccess, guarded(onReconnectSuccess));
}

/** Sends what was captured, and carries out what the user and the network decide meanwhile. */
export function* processingSaga() {
  yield* fork(watchRuns);
  yield* fork(leftoversSaga);
  yield* takeEvery(queue.cancelSynchronization, guarded(onCancelProcessing));
  yield* takeEvery(queue.stopSynchronization, guarded(onStopProcessing));
  // What waits goes up by itself when the network is back.
  yield* takeLatest([disconnect, logoutSuccess], guarded(removeProcessing));
  yield* takeLatest(
    [queue.startSynchronization, queue.finishSynchronization, queue.cancelSynchronization],
    guarded(followRun),
  );
  yield* takeEvery(queue.retryUploadFailedToUploadItems, guarded(onRetryUploadFailedToUploadItems));
  yield* takeEvery(queue.discardFailedToUploadItems, guarded(onDiscardFailedToUploadItems));
}
