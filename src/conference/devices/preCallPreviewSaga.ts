import {put, takeLatest} from 'typed-redux-saga';
import * as conference from '@/core/actions/conferenceActions';
import {DEFAULT_PARTICIPANT_ID} from '@/core/records/call';
import {guarded} from '@/core/store/workflows';

const participantId = DEFAULT_PARTICIPANT_ID;

// What was pressed shows at once; the device follows.

function* onTogglePreviewVideo({payload}: ReturnType<typeof conference.togglePreviewVideo>) {
  yield* put(conference.jitsiTracksMuteChanged({...payload, mediaType: 'video', participantId}));
  yield* put(conference.jitsiRequestLocalVideoMute({isVideoMuted: payload.muted}));
}

function* onTogglePreviewAudio({payload}: ReturnType<typeof conference.togglePreviewAudio>) {
  yield* put(conference.jitsiTracksMuteChanged({...payload, mediaType: 'audio', participantId}));
  yield* put(conference.jitsiAudioMutedChanged({isAudioMuted: payload.muted}));
}

/** Camera and microphone on the screen before the call. */
export function* preCallPreviewSaga() {
  yield* takeLatest(conference.togglePreviewVideo, guarded(onTogglePreviewVideo));
  yield* takeLatest(conference.togglePreviewAudio, guarded(onTogglePreviewAudio));
}
