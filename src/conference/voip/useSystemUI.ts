import {useEffect} from 'react';
import {calls} from '@/platform/calls';

/** Hears when the user ends a call on the phone's call screen, on a headset or in a car. */
export const useSystemUIHangUp = (onHangUp: (callId: string) => void) =>
  useEffect(() => calls.onHungUp(onHangUp), [onHangUp]);

/** Hears when the user mutes or unmutes a call there. */
export const useSystemUIMuteAudio = (onMute: (callId: string, isMuted: boolean) => void) =>
  useEffect(() => calls.onMuted(onMute), [onMute]);
