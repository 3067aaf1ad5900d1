import {createAudioPlayer, setAudioModeAsync} from 'expo-audio';
import type {PlayNoticeSound} from './types';

export const playNoticeSound: PlayNoticeSound = ({isHeardInSilentMode = false} = {}) => {
  const play = async () => {
    await setAudioModeAsync({
      playsInSilentMode: isHeardInSilentMode,
      shouldPlayInBackground: true,
      interruptionMode: 'mixWithOthers',
    });
    const player = createAudioPlayer(require('./notification.wav'));
    player.addListener('playbackStatusUpdate', ({didJustFinish}) => {
      if (didJustFinish) {
        player.remove();
      }
    });
    player.play();
  };
  play().catch(error => console.warn('The notice made no sound', error));
};
