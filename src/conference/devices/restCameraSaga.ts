import {AppState} from 'react-native';
import {buffers, eventChannel} from 'redux-saga';
import {call, race, select, take} from 'typed-redux-saga';
import {jitsiLocalVideoMutedChanged} from '@/core/actions/conferenceActions';
import {appInfo} from '@/platform/appInfo';
import {callEnds} from '../engine/callEnds';
import {muteTrack} from './jitsiMuteCameraSaga';
import {localTrackSelector} from './localTracks';
import {checkWebRTCMuteBlocked} from './muteBlockedDevices';

/** Tells whether the app is in sight. */
const createSightChannel = () =>
  eventChannel<boolean>(emit => {
    const subscription = AppState.addEventListener('change', state => emit(state !== 'background'));
    return () => subscription.remove();
  }, buffers.sliding(1));

/**
 * Phones take the camera away from an app that is out of sight, and Android doesn't give it back: the others
 * would go on seeing the last picture. So it is off meanwhile. What is switched meanwhile stays so.
 */
export function* restCameraSaga() {
  // Browsers let it run.
  if (appInfo.system === 'web' || checkWebRTCMuteBlocked()) {
    return;
  }
  const sight = yield* call(createSightChannel);
  while (true) {
    const isInSight = yield* take(sight);
    const camera = yield* select(localTrackSelector('video'));
    if (isInSight || !camera || camera.muted) {
      continue;
    }
    yield* muteTrack('video', true);
    let change: {isInSight?: boolean};
    do {
      change = yield* race({
        isInSight: take(sight),
        isSwitched: take([jitsiLocalVideoMutedChanged, ...callEnds]),
      });
    } while (change.isInSight === false);
    if (change.isInSight) {
      yield* muteTrack('video', false);
    }
  }
}
