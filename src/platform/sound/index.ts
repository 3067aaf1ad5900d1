import {createAudioPlayer, setAudioModeAsync} from 'expo-audio';
import {isAudioModeHeld} from '../audio/audioMode';
import type {PlayNoticeSound} from './types';

export const playNoticeSound: PlayNoticeSound = ({isHeardInSilentMode = false} = {}) => {
  const play = async () => {
    if (!isAudioModeHeld()) {
      await setAudioModeAsync({
        playsInSilentMode: isHeardInSilentMode,
        interruptionMode: 'mixWithOthers',
      });
    }
    // Else its end would silence what plays beside it.
    const player = createAudioPlayer(require('./notification.wav'), {keepAudioSessionActive: true});
    player.addListener('playbackStatusUpdate', ({didJustFinish}) => {
      if (didJustFinish) {
        player.remove();
      }
    });
    player.play();
  };
  play().catch(error => console.warn('The notice made no sound', error));
};
