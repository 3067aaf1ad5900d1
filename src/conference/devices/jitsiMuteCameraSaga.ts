import {
  call,
  delay,
  put,
  race,
  select,
  take,
  takeEvery,
  takeLatest,
  takeLeading,
} from 'typed-redux-saga';
import * as conference from '@/core/actions/conferenceActions';
import {addNotification} from '@/core/actions/noticeActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {warn} from '@/core/logging/log';
import {CameraFacingMode, defaultZoomValue} from '@/core/records/call';
import {
  cameraSettingsSelector,
  jitsiConferenceSelector,
} from '@/core/selectors/conferenceSelectors';
import {contentCallUUIDSelector, contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {signalR} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {appInfo} from '@/platform/appInfo';
import {calls} from '@/platform/calls';
import {conferencing} from '@/platform/conferencing';
import type {
  CameraChange,
  JitsiLocalTrack,
  JitsiTrack,
  MediaKind,
} from '@/platform/conferencing/types';
import {callEnds} from '../engine/callEnds';
import {getMaxZoom, setupCameraParams} from './cameraModule';
import {letGo, localTrackSelector} from './localTracks';
import {checkWebRTCMuteBlocked} from './muteBlockedDevices';

const isNotAvailable = (what: string) =>
  addNotification({text: `${what} functionality is temporarily not available on your device`});

/** A camera takes no zoom and light before its picture has come back. */
const PAUSE_BEFORE_ZOOM = 2000;

const off = {zoom: defaultZoomValue, flash: false};

/** The state follows what the device really does: another app may hold it, or the user forbid it. */
function* showMuted(mediaType: MediaKind) {
  const record = yield* select(localTrackSelector(mediaType));
  if (record) {
    const {trackId, participantId, jitsiTrack} = record;
    const muted = jitsiTrack.isMuted();
    yield* put(conference.jitsiTracksMuteChanged({trackId, mediaType, participantId, muted}));
  }
}

export function* muteTrack(mediaType: MediaKind, isMuted: boolean) {
  const track = (yield* select(localTrackSelector(mediaType)))?.jitsiTrack as JitsiLocalTrack;
  try {
    yield* call(async () => (isMuted ? track?.mute() : track?.unmute()));
  } catch (failure) {
    warn(`The ${mediaType} track stays as it is: ${failure}`);
  }
  yield* showMuted(mediaType);
}

function* onMuteAudioTracks({payload}: ReturnType<typeof conference.jitsiAudioMutedChanged>) {
  yield* muteTrack('audio', payload.isAudioMuted);
}

function* onRequestLocalVideoMute({
  payload,
}: ReturnType<typeof conference.jitsiRequestLocalVideoMute>) {
  if (checkWebRTCMuteBlocked()) {
    yield* put(isNotAvailable('Mute camera'));
    yield* showMuted('video');
  } else {
    yield* put(conference.jitsiLocalVideoMutedChanged(payload));
  }
}

function* onRequestToggleCamera() {
  yield* put(
    checkWebRTCMuteBlocked()
      ? isNotAvailable('Switch camera')
      : conference.jitsiToggleCameraFacingMode(),
  );
}

function* tellOthers({zoom, flash}: typeof off) {
  const content = yield* select(contentSelector);
  const userId = yield* select(currentUserIdSelector);
  const {maxZoom} = yield* select(cameraSettingsSelector);
  if (content && userId !== undefined) {
    void signalR.updateZoomingValue(content.contentId, userId, zoom, maxZoom);
    void signalR.updateFlashToggleValue(content.contentId, userId, flash);
  }
}

function* steerCamera({zoom, flash}: typeof off) {
  try {
    yield* call(setupCameraParams, zoom, flash);
    yield* tellOthers({zoom, flash});
  } catch (failure) {
    warn(`The camera keeps its zoom and light: ${failure}`);
  }
}

/** Off means off: the picture goes first, whatever zoom and light do. */
function* onMuteLocalVideoTracks({
  payload: {isVideoMuted},
}: ReturnType<typeof conference.jitsiLocalVideoMutedChanged>) {
  yield* muteTrack('video', isVideoMuted);
  if (isVideoMuted) {
    yield* steerCamera(off);
  } else {
    yield* delay(PAUSE_BEFORE_ZOOM);
    yield* steerCamera(yield* select(cameraSettingsSelector));
  }
}

function* isMe(userId: number | null) {
  return userId !== null && userId === (yield* select(currentUserIdSelector));
}

function* onRemoteMuteVideoTracks({
  payload: {vorlanUserId, isVideoMuted},
}: ReturnType<typeof conference.jitsiRemoteVideoMutedChanged>) {
  if (yield* isMe(vorlanUserId)) {
    yield* put(conference.jitsiRequestLocalVideoMute({isVideoMuted}));
  }
}

function* onRemoteAudioMutedChanged({
  payload: {vorlanUserId, isAudioMuted},
}: ReturnType<typeof conference.jitsiRemoteAudioMutedChanged>) {
  if (!(yield* isMe(vorlanUserId))) {
    return;
  }
  const isMutedNow = Boolean((yield* select(localTrackSelector('audio')))?.muted);
  const isMuted = isAudioMuted ?? !isMutedNow;
  yield* put(conference.jitsiAudioMutedChanged({isAudioMuted: isMuted}));
  // Up to version 13, Android takes back at the next change of the sound's way what its call screen is told.
  const callId = yield* select(contentCallUUIDSelector);
  if (callId && appInfo.system === 'ios') {
    calls.setMuted(callId, isMuted);
  }
}

/**
 * A camera that is switched off while the other one opens stays off. When the call, or the screen before it,
 * is left meanwhile, the new camera is let go.
 */
function* openOtherCamera(track: JitsiTrack, change: CameraChange) {
  const opening = conferencing.switchCamera(track, change);
  let isMuted = false;
  while (true) {
    const {opened, wish} = yield* race({
      opened: call(() => opening),
      wish: take(conference.jitsiLocalVideoMutedChanged),
      isOver: take([conference.jitsiResetLocalTracks, ...callEnds]),
    });
    if (opened) {
      return {opened, isMuted};
    }
    if (!wish) {
      opening.then(
        late => letGo([late]),
        () => undefined,
      );
      return undefined;
    }
    isMuted = wish.payload.isVideoMuted;
  }
}

function* onToggleCameraFacingMode() {
  const record = yield* select(localTrackSelector('video'));
  if (!record || record.muted || !record.jitsiTrack.getTrack() || checkWebRTCMuteBlocked()) {
    return;
  }
  yield* put(conference.setCameraSettings(off));
  yield* steerCamera(off);
  const {USER, ENVIRONMENT} = CameraFacingMode;
  const now = (yield* select(cameraSettingsSelector)).facingMode;
  const facingMode = now === ENVIRONMENT ? USER : ENVIRONMENT;
  const camera = yield* openOtherCamera(record.jitsiTrack, {
    facingMode,
    resolution: getGlobalConfig()?.resolution,
    conference: (yield* select(jitsiConferenceSelector)).conference,
  });
  if (!camera) {
    return;
  }
  const {opened, isMuted} = camera;
  yield* put(conference.setCameraFacingMode(facingMode));
  if (opened !== record.jitsiTrack) {
    yield* put(conference.jitsiAddTrack({t: opened, isMuted: false}));
  }
  if (isMuted) {
    yield* put(conference.jitsiLocalVideoMutedChanged({isVideoMuted: true}));
  }
}

function* readMaxZoom() {
  yield* put(conference.setCameraMaxZoom(yield* call(getMaxZoom)));
  yield* tellOthers(yield* select(cameraSettingsSelector));
}

export function* jitsiMuteCameraSaga() {
  yield* takeEvery(conference.jitsiAudioMutedChanged, guarded(onMuteAudioTracks));
  yield* takeEvery(conference.jitsiRequestLocalVideoMute, guarded(onRequestLocalVideoMute));
  yield* takeEvery(conference.jitsiRequestToggleCamera, guarded(onRequestToggleCamera));
  // The latest wish counts: zoom and light that were to come back after an earlier one stay off.
  yield* takeLatest(
    conference.jitsiLocalVideoMutedChanged,
    guarded(function* (action) {
      yield* race({change: onMuteLocalVideoTracks(action), isOver: take(callEnds)});
    }),
  );
  yield* takeEvery(conference.jitsiRemoteVideoMutedChanged, guarded(onRemoteMuteVideoTracks));
  yield* takeEvery(conference.jitsiRemoteAudioMutedChanged, guarded(onRemoteAudioMutedChanged));
  // Of two cameras that open at once, one would stay on for ever.
  yield* takeLeading(conference.jitsiToggleCameraFacingMode, guarded(onToggleCameraFacingMode));
  yield* takeEvery(conference.jitsiConferenceJoined, guarded(readMaxZoom));
}
