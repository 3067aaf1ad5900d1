import {call, put, race, select, take, takeEvery} from 'typed-redux-saga';
import {jitsiLocalVideoMutedChanged, jitsiTakeSnapshot} from '@/core/actions/conferenceActions';
import {prepareNewMediaFile} from '@/core/actions/pageActions';
import {createSnapshot, snapshotReady} from '@/core/actions/sessionActions';
import {warn} from '@/core/logging/log';
import {AssetType, ContentType} from '@/core/records/mediaTypes';
import type {NewMediaFile} from '@/core/records/page';
import {snapshotResolutionSelector} from '@/core/selectors/appSettingsSelectors';
import {isJitsiConferenceInitedSelector} from '@/core/selectors/conferenceSelectors';
import {contentSelector, isSnapshotMakingSelector} from '@/core/selectors/sessionSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {guarded} from '@/core/store/workflows';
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

function* onTakingSnapshot({payload: {vorlanUserId}}: ReturnType<typeof jitsiTakeSnapshot>) {
  const user = yield* select(userSelector);
  const isMeant = vorlanUserId !== null && vorlanUserId === user?.Id;
  const isInCall = yield* select(isJitsiConferenceInitedSelector);
  if (!isMeant || !isInCall || (yield* select(isSnapshotMakingSelector))) {
    return;
  }
  // The photo belongs to the session of the call, also when another one is open before it is up.
  const content = yield* select(contentSelector);
  const path = yield* takePicture();
  if (path) {
    const photo: NewMediaFile = {
      path,
      mime: mimeTypes.imageJPEG,
      isVideo: false,
      contentType: ContentType.Snapshot,
      assetType: AssetType.Snapshot,
      isSnapshot: true,
      isNewFile: true,
      isLate: true,
      currentFolderId: null,
      contentId: content?.contentId,
      documentId: content?.documentId,
    };
    yield* put(prepareNewMediaFile(photo));
  }
}

export function* conferenceSnapshotSaga() {
  yield* takeEvery(jitsiTakeSnapshot, guarded(onTakingSnapshot));
}
