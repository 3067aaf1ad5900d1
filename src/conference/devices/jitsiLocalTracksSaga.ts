import {call, put, select, takeEvery, takeLatest} from 'typed-redux-saga';
import * as conference from '@/core/actions/conferenceActions';
import {getGlobalConfig} from '@/core/config/globalConfig';
import {warn} from '@/core/logging/log';
import {checkDevicePureCameraPermissions} from '@/core/permissions/devicePermissions';
import {CameraFacingMode} from '@/core/records/call';
import {isFrontCameraSelector} from '@/core/selectors/appSettingsSelectors';
import {
  jitsiConferenceSelector,
  preCallSettingsSelector,
} from '@/core/selectors/conferenceSelectors';
import {guarded} from '@/core/store/workflows';
import type {ConferencingLibrary, JitsiLocalTrack, JitsiTrack} from '@/platform/conferencing/types';
import {addLocalTracksToConference} from '../engine/addLocalTracksToConference';
import {callEnds} from '../engine/callEnds';
import {openLibrary} from '../engine/openLibrary';
import {getTrackId, letGo, localTracksSelector, ownParticipantIdSelector} from './localTracks';

type Options = Parameters<ConferencingLibrary['createLocalTracks']>[0];

/** A camera that can't be opened, since another app has it, doesn't take the microphone along. */
const openDevices = async ({createLocalTracks}: ConferencingLibrary, options: Options) => {
  try {
    return await createLocalTracks(options);
  } catch (failure) {
    if (options.devices.length === 1) {
      throw failure;
    }
    warn(`The camera doesn't open for a call: ${failure}`);
    return createLocalTracks({...options, devices: ['audio']});
  }
};

function* getFacingMode(wanted?: CameraFacingMode) {
  const {facingMode} = yield* select(preCallSettingsSelector);
  const isFront = yield* select(isFrontCameraSelector);
  const {USER, ENVIRONMENT} = CameraFacingMode;
  return wanted ?? facingMode ?? (isFront ? USER : ENVIRONMENT);
}

/** Opens camera and microphone. Ended before they are open, it lets them go as soon as they are. */
function* createLocalTracks({payload}: ReturnType<typeof conference.createPreviewLocalTrack>) {
  const facingMode = yield* getFacingMode(payload);
  const hasCamera = yield* call(checkDevicePureCameraPermissions, false);
  yield* put(conference.setCameraFacingMode(facingMode));
  const library = yield* openLibrary();
  // Few phones open a camera twice.
  letGo(yield* select(localTracksSelector));
  const opening = openDevices(library, {
    devices: hasCamera ? ['audio', 'video'] : ['audio'],
    facingMode,
    resolution: getGlobalConfig()?.resolution,
  });
  let tracks: JitsiTrack[] | undefined;
  try {
    tracks = yield* call(() => opening);
  } finally {
    if (!tracks) {
      opening.then(letGo, () => undefined);
    }
  }
  yield* put(conference.jitsiUpdateLocalTracks(tracks));
}

function* onCreatePreviewLocalTrack(action: ReturnType<typeof conference.createPreviewLocalTrack>) {
  try {
    yield* createLocalTracks(action);
  } catch (failure) {
    // The call goes on without them: its user still sees and hears the others.
    warn(`Neither camera nor microphone open for a call: ${failure}`);
    yield* put(conference.jitsiCleanLocalTracks());
  }
}

/** Every way out of a call, or out of the screen before it, leads through here. */
export function* resetLocalTracks() {
  letGo(yield* select(localTracksSelector));
  yield* put(conference.jitsiCleanLocalTracks());
}

function* onUpdateLocalTracks({payload}: ReturnType<typeof conference.jitsiUpdateLocalTracks>) {
  for (const kind of ['audio', 'video'] as const) {
    const track = payload.find(one => one.isLocal() && one.getType() === kind);
    if (track) {
      yield* put(conference.jitsiAddTrack({t: track}));
    }
  }
}

/** Mutes a new track as the user chose on the screen before the call. */
function* muteAsChosen(track: JitsiTrack) {
  const {isAudioMuted, isVideoMuted} = yield* select(preCallSettingsSelector);
  const isMuted = track.getType() === 'audio' ? isAudioMuted : isVideoMuted;
  if (isMuted) {
    void (track as JitsiLocalTrack).mute();
  }
  return isMuted;
}

function* onAddTrack({payload: {t, isMuted}}: ReturnType<typeof conference.jitsiAddTrack>) {
  const trackId = getTrackId(t);
  const local = t.isLocal();
  const track = {
    trackId,
    jitsiTrack: t,
    local,
    mediaType: t.getType(),
    muted: local ? (isMuted ?? (yield* muteAsChosen(t))) : t.isMuted(),
    participantId: local ? yield* select(ownParticipantIdSelector) : (t.getParticipantId() ?? ''),
    videoStarted: false,
    videoType: t.getVideoType(),
  };
  yield* put(conference.jitsiTrackAdded({track}));
  // The call was joined before the camera had opened.
  const joined = (yield* select(jitsiConferenceSelector)).conference;
  if (local && joined) {
    yield* call(addLocalTracksToConference, joined, [t]);
  }
}

export function* jitsiLocalTracksSaga() {
  yield* takeLatest(
    [conference.createPreviewLocalTrack, conference.jitsiResetLocalTracks, ...callEnds],
    guarded(function* (action) {
      yield* conference.createPreviewLocalTrack.match(action)
        ? onCreatePreviewLocalTrack(action)
        : resetLocalTracks();
    }),
  );
  yield* takeLatest(conference.jitsiUpdateLocalTracks, guarded(onUpdateLocalTracks));
  yield* takeEvery(conference.jitsiAddTrack, guarded(onAddTrack));
}
