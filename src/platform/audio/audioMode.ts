import {type AudioMode, type AudioPlayer, createAudioPlayer, setAudioModeAsync} from 'expo-audio';
import {Platform} from 'react-native';
import {keepAwake} from '../keepAwake';

const isIphone = Platform.OS === 'ios';

/**
 * Else the end of one sound, or its pause, silences everything on an iPhone: a film or a call too.
 * Android ends that sound alone, and lets the user's music go on.
 */
export const keepAudioSessionActive = isIphone;

/**
 * For a recording that the user wants to hear. His music waits for its end; on an iPhone it would not
 * go on by itself, so both sound there.
 */
export const listeningMode: Partial<AudioMode> = {
  playsInSilentMode: true,
  interruptionMode: isIphone ? 'mixWithOthers' : 'doNotMix',
};

/** The calls that the user is in. */
const runningCalls = new Set<string>();

/** Plays nothing, and is never released: an iPhone ends a call's sound with that of the last player. */
let silentPlayer: AudioPlayer | undefined;

/**
 * Android would hold back what plays in a call until its end, and all the while that the phone is switched
 * to silent. The call's own mode comes when the phone has set it up.
 */
const besideCall: Partial<AudioMode> = {playsInSilentMode: true, interruptionMode: 'mixWithOthers'};

export const enterCall = (callId: string) => {
  const isFirst = runningCalls.size === 0;
  runningCalls.add(callId);
  if (isIphone) {
    silentPlayer ??= createAudioPlayer(null, {keepAudioSessionActive});
    silentPlayer.play();
  } else if (isFirst) {
    setAudioModeAsync(besideCall).catch(error => console.warn(error));
  }
};

export const leaveCall = (callId: string) => void runningCalls.delete(callId);

/** In this call, or in any. */
export const isInCall = (callId?: string) =>
  callId ? runningCalls.has(callId) : runningCalls.size > 0;

/** For the tasks without which Android rests what is out of sight. */
export const untilCallsEnd = async () => {
  while (isInCall()) {
    await new Promise(resolve => setTimeout(resolve, 1000));
  }
};

/**
 * A call has a mode of its own, in which all else is heard too. In another one an iPhone has no microphone,
 * and Android speaks aloud.
 */
export const setAudioMode = async (mode: Partial<AudioMode>) => {
  if (!isInCall()) {
    await setAudioModeAsync(mode);
  }
};

/** The players and recorders that rely on the present mode. */
const users = new Set<object>();

const AWAKE_TAG = 'sound';

/** The phone has one audio mode for the whole app. Returns the function that lets go of it. */
export const holdAudioMode = () => {
  const user = {};
  users.add(user);
  // Whoever speaks or listens touches nothing, and a phone that goes dark pauses both.
  keepAwake.activate(AWAKE_TAG);
  return () => {
    users.delete(user);
    if (users.size === 0) {
      keepAwake.deactivate(AWAKE_TAG);
    }
  };
};

/** While it is held, a short sound plays in the mode that is set. */
export const isAudioModeHeld = () => users.size > 0;
