import {spawn} from 'typed-redux-saga';
import {guarded} from '@/core/store/workflows';
import {jitsiLocalTracksSaga} from '../devices/jitsiLocalTracksSaga';
import {jitsiMuteCameraSaga} from '../devices/jitsiMuteCameraSaga';
import {preCallPreviewSaga} from '../devices/preCallPreviewSaga';
import {restCameraSaga} from '../devices/restCameraSaga';
import {recordingSaga} from '../recording/recordingSaga';
import {conferenceRemoteControlSaga} from '../remoteControl/conferenceRemoteControlSaga';
import {conferenceSnapshotSaga} from '../remoteControl/conferenceSnapshotSaga';
import {jitsiConferenceSaga} from './jitsiConferenceSaga';
import {jitsiConnectionSaga} from './jitsiConnectionSaga';
import {jitsiParticipantsSaga} from './jitsiParticipantsSaga';
import {joinConferenceSaga} from './joinConferenceSaga';
import {soundsSaga} from './soundsSaga';

const workflows = [
  joinConferenceSaga,
  // Before the connection's: at the end of a call camera and microphone go off first.
  jitsiLocalTracksSaga,
  jitsiConnectionSaga,
  jitsiConferenceSaga,
  jitsiMuteCameraSaga,
  preCallPreviewSaga,
  restCameraSaga,
  jitsiParticipantsSaga,
  soundsSaga,
  conferenceRemoteControlSaga,
  conferenceSnapshotSaga,
  recordingSaga,
];

/** Everything that runs for the open session's call. */
export function* jitsiSaga() {
  for (const workflow of workflows) {
    yield* spawn(guarded(workflow));
  }
}
