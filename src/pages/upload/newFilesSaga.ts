import {call, delay, put, race, type SagaGenerator, select, takeEvery} from 'typed-redux-saga';
import {selectPage} from '@/core/actions/formActions';
import {tenantLoginSuccess} from '@/core/actions/loginActions';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {
  prepareNewMediaFile,
  setOpenCamera,
  uploadFileToSession,
  uploadMediaFiles,
} from '@/core/actions/pageActions';
import {addPageToPagesQueue, changePageInPagesQueue} from '@/core/actions/queueActions';
import {getGeolocation} from '@/core/files/position';
import {getAbsoluteFilePath} from '@/core/files/storedPaths';
import {findCaptured, keepForUpload} from '@/core/files/temporaryMedia';
import {runId} from '@/core/helpers/ids';
import {ContentType, videoTypes} from '@/core/records/mediaTypes';
import type {Capture, FakePage, NewMediaFile} from '@/core/records/page';
import {captureSelector, findWaitingPage} from '@/core/selectors/queuesSelectors';
import {controlIdSelector} from '@/core/selectors/selectedQuestionSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {saveState} from '@/core/store/saveState';
import {guarded, oneOfMany} from '@/core/store/workflows';
import {pictures} from '@/platform/pictures';
import {checkOfflineActionAvailable} from '@/sync/checkOfflineActionAvailable';
import {type Owners, ofOwner} from '@/sync/ownedWork';
import {isOnline, synchronize} from '@/sync/synchronize';
import {isSyncInSightSelector} from '@/sync/syncSelectors';
import {
  rotateImage,
  saveImageToCameraRoll,
  saveVideoToCameraRoll,
  updateFileMetadata,
} from '@/sync/upload/capturedMedia';
import {captureMapper} from '../newMedia/newMediaFiles';
import {fakePageGenerator} from './fakePageGenerator';

/** A phone that searches for satellites must not hold back the upload for long. */
const LONGEST_SEARCH = 10_000;
const DISK_FULL_MESSAGE =
  "The phone's storage is full. Please free some space: until its upload the new file is kept only where it was taken.";
/** The queue itself found no room: only the running app knows of the new files. */
const NOT_KEPT_MESSAGE =
  "The phone's storage is full. Please free some space, and don't close the app before the new files are uploaded.";

const photoTypes: number[] = [ContentType.Image, ContentType.Snapshot];

/** Read before a long copy: by its end another user may be signed in, or none. */
const workOwnerSelector = ({session}: RootState) => session.workOwner;

function* readPosition() {
  const {position} = yield* race({
    position: call(getGeolocation),
    isTooLate: delay(LONGEST_SEARCH),
  });
  return position ? {latitude: position.latitude, longitude: position.longitude} : null;
}

/** From here on the page stands in the session and outlives the app. */
function* addToQueue(file: NewMediaFile, workOwner: string) {
  const {path, isDiskFull} = yield* call(keepForUpload, file.path, {isPicked: !file.isNewFile});
  if (isDiskFull) {
    yield* put(addNotification({text: DISK_FULL_MESSAGE, notificationCloseButton: true}));
  }
  const page = yield* fakePageGenerator({...file, path});
  yield* put(ofOwner(workOwner, addPageToPagesQueue({...page, preparingRun: runId})));
  const openId = (yield* select(contentSelector))?.contentId;
  const openQuestionId = yield* select(controlIdSelector);
  // An answer that is being given stays with its photo, unless this one was taken for it.
  const isForAnswer = openQuestionId === null || openQuestionId === file.questionId;
  if (isForAnswer && !page.isLate && openId === page.contentId) {
    yield* put(selectPage({pageId: page.pageId}));
  }
  return page;
}

/** When and where a photo was taken goes into it, and the user keeps a copy of his own. */
function* prepareCapture(page: FakePage, position: FakePage['position']) {
  const path = getAbsoluteFilePath(page.thumbnailUrl);
  if (videoTypes.includes(page.contentType)) {
    yield* call(saveVideoToCameraRoll, path);
  } else if (photoTypes.includes(page.contentType)) {
    yield* updateFileMetadata(path, position ?? null);
    yield* call(rotateImage, path);
    yield* call(saveImageToCameraRoll, path);
  }
}

function* preparePages(pages: FakePage[], workOwner: string) {
  const change = (known: Parameters<typeof changePageInPagesQueue>[0]) =>
    put(oneOfMany(ofOwner(workOwner, changePageInPagesQueue(known))));
  const position = yield* readPosition();
  for (const {pageId} of pages) {
    yield* change({pageId, position});
  }
  for (const page of pages) {
    if (page.isNewFile) {
      yield* guarded(prepareCapture)(page, position);
    }
    yield* change({pageId: page.pageId, preparingRun: undefined});
  }
}

/** The others in the call wait for it: it goes up also while a run is busy with a long film. */
function* sendBesideRun({pageId}: FakePage) {
  // Its user may have deleted it, or somebody else be signed in by now.
  const page = yield* select(findWaitingPage, pageId);
  if (page && (yield* isOnline())) {
    yield* put(uploadFileToSession({...page, isSnapshot: true}));
  }
}

function* joinQueue(files: NewMediaFile[], workOwner: string) {
  const pages: FakePage[] = [];
  for (const file of files) {
    pages.push(yield* addToQueue(file, workOwner));
  }
  if (!(yield* call(saveState))) {
    yield* put(addNotification({text: NOT_KEPT_MESSAGE, notificationCloseButton: true}));
  }
  return pages;
}

/** A film takes its time, and whoever sees nothing happen would choose it again. */
function* showProcessing<Result>(work: SagaGenerator<Result>) {
  yield* put(
    addNotification({text: 'Processing...', isPrimary: true, notificationCloseButton: false}),
  );
  try {
    return yield* work;
  } finally {
    yield* put(removePrimaryNotification());
  }
}

function* takeIn(capture: NewMediaFile, owner?: string) {
  const workOwner = owner ?? (yield* select(workOwnerSelector));
  // Should the app end once the file is moved and before its page is saved, only this tells of it.
  yield* call(saveState);
  return {pages: yield* joinQueue([capture], workOwner), workOwner};
}

/** The phone can look for its position while the user looks for the picture. */
function* onCamera({payload: camera}: ReturnType<typeof setOpenCamera>) {
  if (camera) {
    yield* call(getGeolocation);
  }
}

/** A capture can't be taken again, so it is taken in also offline and during a run. */
function* onPrepareNewMediaFile({payload, meta}: Owners<ReturnType<typeof prepareNewMediaFile>>) {
  const takenAt = Date.now();
  const work = takeIn(payload, meta?.workOwner);
  // Over a call nothing may flash up that its user didn't ask for.
  const {pages, workOwner} = yield* payload.isSnapshot ? work : showProcessing(work);
  yield* preparePages(pages, workOwner);
  if (payload.isSnapshot) {
    yield* sendBesideRun(pages[0]);
  }
  yield* synchronize({isHidden: payload.isLate}, takenAt);
}

function* onUploadMediaFilesHandleQueue({payload}: ReturnType<typeof uploadMediaFiles>) {
  const isLate = payload.some(file => file.isLate);
  if (!isLate && (yield* select(isSyncInSightSelector))) {
    yield* put(addNotification({text: "Files can't be uploaded during sync"}));
  } else {
    const pickedAt = Date.now();
    const workOwner = yield* select(workOwnerSelector);
    const pages = yield* showProcessing(joinQueue(payload, workOwner));
    yield* preparePages(pages, workOwner);
    yield* synchronize({isHidden: isLate}, pickedAt);
  }
}

function* onUploadMediaFiles(action: ReturnType<typeof uploadMediaFiles>) {
  yield* checkOfflineActionAvailable(action, onUploadMediaFilesHandleQueue);
}

const findFile = async (capture: Capture): Promise<NewMediaFile | null> => {
  if ('path' in capture) {
    // An older version went on naming a call's photo, then not a new file, though its page was queued.
    const path = capture.isNewFile && (await findCaptured(capture.path));
    return path ? {...capture, path} : null;
  }
  const {since, ...folder} = capture;
  const file = await pictures.findLeftCapture(since);
  return file && captureMapper(file, folder);
};

/** What was taken with an app that ended before it had made a page of it. */
function* takeInLeftCapture() {
  const capture = yield* select(captureSelector);
  if (capture) {
    const file = yield* call(findFile, capture);
    yield* put(file ? prepareNewMediaFile(file) : setOpenCamera(null));
  }
}

export function* newFilesSaga() {
  yield* takeEvery(tenantLoginSuccess, guarded(takeInLeftCapture));
  yield* takeEvery(setOpenCamera, guarded(onCamera));
  yield* takeEvery(prepareNewMediaFile, guarded(onPrepareNewMediaFile));
  yield* takeEvery(uploadMediaFiles, guarded(onUploadMediaFiles));
}
