import {useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect} from 'react';
import {
  createPreviewLocalTrack,
  jitsiResetLocalTracks,
  resetAudioRoutes,
} from '@/core/actions/conferenceActions';
import {setContentCallUUID} from '@/core/actions/sessionActions';
import {contentCallUUIDSelector, isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {calls} from '@/platform/calls';
import {resetCameraModule, setupCameraModule} from '../devices/cameraModule';

const noop = () => undefined;

/**
 * Camera and microphone are on while the screen is in front. Only who joins takes them along into the
 * call: every other way out, whoever chose it, switches them off.
 */
const useDevices = () => {
  const store = useAppStore();
  const isInFront = useIsFocused();
  // Together with the screen: on a busy phone a quick press on "Join call" would come before other effects.
  useLayoutEffect(() => {
    if (!isInFront) {
      return undefined;
    }
    setupCameraModule(noop);
    store.dispatch(createPreviewLocalTrack());
    return () => {
      if (!isStartedContentSelector(store.getState())) {
        resetCameraModule();
        store.dispatch(jitsiResetLocalTracks());
        store.dispatch(resetAudioRoutes());
      }
    };
  }, [isInFront, store]);
};

/** The phone shows an answered call as its own: it ends there too when nobody joins after all. */
const useAnsweredCall = () => {
  const store = useAppStore();
  const callId = useAppSelector(contentCallUUIDSelector);
  useEffect(
    () => () => {
      if (!callId || isStartedContentSelector(store.getState())) {
        return;
      }
      calls.end(callId);
      if (contentCallUUIDSelector(store.getState()) === callId) {
        store.dispatch(setContentCallUUID(''));
      }
    },
    [callId, store],
  );
};

export const usePreview = () => {
  useDevices();
  useAnsweredCall();
};
