import {type AudioPlayer, createAudioPlayer} from 'expo-audio';
import {isAudioModeHeld, keepAudioSessionActive, setAudioMode} from '../audio/audioMode';
import type {PlayNoticeSound} from './types';

/** One for all notices: an iPhone falls silent when its last player goes, and a film beside it stops. */
let player: AudioPlayer | undefined;

export const playNoticeSound: PlayNoticeSound = ({isHeardInSilentMode = false} = {}) => {
  const play = async () => {
    if (!isAudioModeHeld()) {
      await setAudioMode({
        playsInSilentMode: isHeardInSilentMode,
        interruptionMode: 'mixWithOthers',
      });
    }
    if (player) {
      await player.seekTo(0);
    } else {
      player = createAudioPlayer(require('./notification.wav'), {keepAudioSessionActive});
    }
    player.play();
  };
  play().catch(error => console.warn('The notice made no sound', error));
};
