import {call, put, race, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {jitsiLocalVideoMutedChanged, jitsiTakeSnapshot} from '@/core/actions/conferenceActions';
import {uploadFileToSession} from '@/core/actions/pageActions';
import {recordedVideoAttached, startRecording} from '@/core/actions/recordingActions';
import {createSnapshot, snapshotReady} from '@/core/actions/sessionActions';
import {getGeolocation} from '@/core/files/position';
import {createFakeId} from '@/core/helpers/ids';
import {warn} from '@/core/logging/log';
import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {FakePage} from '@/core/records/page';
import {recordingStateStatus} from '@/core/records/recording';
import {snapshotResolutionSelector} from '@/core/selectors/appSettingsSelectors';
import {
  contentRecordingSelector,
  isJitsiConferenceInitedSelector,
} from '@/core/selectors/conferenceSelectors';
import {contentSelector, isSnapshotMakingSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {guarded} from '@/core/store/workflows';
import {saveImageToCameraRoll, updateFileMetadata} from '@/sync/upload/capturedMedia';
import {mimeTypes} from '@/sync/upload/uploadTypes';
import {takeSnapshot} from '../devices/cameraModule';
import {callEnds} from '../engine/callEnds';

/** A camera that fails must not keep the next photo from being taken. */
function* takePicture() {
  const {id} = yield* select(snapshotResolutionSelector);
  const controller = new AbortController();
  yield* put(createSnapshot());
  try {
    const {path} = yield* race({
      path: call(takeSnapshot, id, controller.signal),
      isSwitched: take([jitsiLocalVideoMutedChanged, ...callEnds]),
    });
    return path;
  } catch (failure) {
    warn(`The camera takes no photo in the call: ${failure}`);
    return undefined;
  } finally {
    controller.abort();
    yield* put(snapshotReady());
  }
}

/** The photo belongs to the session of the call, also when another one is open before it is up. */
function* createPage(path: string) {
  const user = yield* select(userSelector);
  const content = yield* select(contentSelector);
  const page: FakePage = {
    pageId: createFakeId(),
    contentId: content?.contentId,
    documentId: content?.documentId,
    thumbnailUrl: path,
    contentType: ContentType.Snapshot,
    assetType: AssetType.Snapshot,
    mime: mimeTypes.imageJPEG,
    name: user?.Name ?? '',
    createdOn: new Date().toISOString(),
    owner: {ownerId: user?.Id ?? 0, name: user?.Name ?? '', avatarUrl: user?.AvatarUrl},
    isFakePage: true,
    isVideo: false,
    isSnapshot: true,
    order: null,
    folderId: null,
  };
  return page;
}

function* onTakingSnapshot({payload: {vorlanUserId}}: ReturnType<typeof jitsiTakeSnapshot>) {
  const user = yield* select(userSelector);
  const isMeant = vorlanUserId !== null && vorlanUserId === user?.Id;
  const isInCall = yield* select(isJitsiConferenceInitedSelector);
  if (!isMeant || !isInCall || (yield* select(isSnapshotMakingSelector))) {
    return;
  }
  const path = yield* takePicture();
  if (path) {
    const page = yield* createPage(path);
    yield* updateFileMetadata(path, yield* call(getGeolocation));
    yield* call(saveImageToCameraRoll, path);
    yield* put(uploadFileToSession(page));
  }
}

/** The recorder is there: what the presenter has asked for begins. */
function* onRecordedVideoAttached() {
  const {localRecordingStatus} = yield* select(contentRecordingSelector);
  if (localRecordingStatus === recordingStateStatus.PENDING) {
    yield* put(startRecording());
  }
}

export function* conferenceSnapshotSaga() {
  yield* takeEvery(jitsiTakeSnapshot, guarded(onTakingSnapshot));
  yield* takeLatest(recordedVideoAttached, guarded(onRecordedVideoAttached));
}
