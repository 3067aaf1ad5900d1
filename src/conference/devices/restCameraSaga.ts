import {AppState} from 'react-native';
import {buffers, eventChannel} from 'redux-saga';
import {call, race, select, take} from 'typed-redux-saga';
import {
  jitsiLocalVideoMutedChanged,
  jitsiTrackAdded,
  jitsiTracksMuteChanged,
} from '@/core/actions/conferenceActions';
import {appInfo} from '@/platform/appInfo';
import {isInFront} from '@/ui/hooks/useIsInFront';
import {callEnds} from '../engine/callEnds';
import {muteTrack} from './jitsiMuteCameraSaga';
import {localTrackSelector} from './localTracks';
import {checkWebRTCMuteBlocked} from './muteBlockedDevices';

/** Tells when the app comes into sight or leaves it. */
const createSightChannel = () =>
  eventChannel<string>(emit => {
    const subscription = AppState.addEventListener('change', emit);
    return () => subscription.remove();
  }, buffers.sliding(1));

/**
 * Phones take the camera away from an app that is out of sight, and Android doesn't give it back: the others
 * would go on seeing the last picture. So it is off meanwhile, also one that opens only then, for a call that
 * was answered on the lock screen. What its user switches off meanwhile stays so.
 */
export function* restCameraSaga() {
  // Browsers let it run.
  if (appInfo.system === 'web' || checkWebRTCMuteBlocked()) {
    return;
  }
  const sight = yield* call(createSightChannel);
  let isResting = false;
  while (true) {
    const {isSwitched} = yield* race({
      isSwitched: take([jitsiLocalVideoMutedChanged, ...callEnds]),
      isChanged: take([jitsiTrackAdded, jitsiTracksMuteChanged]),
      hasTurned: take(sight),
    });
    const camera = yield* select(localTrackSelector('video'));
    if (isSwitched) {
      isResting = false;
    } else if (!isInFront() && camera && !camera.muted) {
      isResting = true;
      yield* muteTrack('video', true);
    } else if (isInFront() && isResting) {
      isResting = false;
      yield* muteTrack('video', false);
    }
  }
}
