import {DeviceEventEmitter, type EmitterSubscription, Linking} from 'react-native';
import type {RingScreen} from './types';

let waiting: EmitterSubscription | undefined;

/**
 * Android's second screen (see scripts/phoneBuild) has no module to speak to: it takes what it is asked to
 * open for a word to itself. Any other screen that is in front refuses, and rightly.
 */
const tell = (word: 'open' | 'close') =>
  void Linking.openURL(`ring:${word}`).catch(() => undefined);

export const ringScreen: RingScreen = {
  openApp: () =>
    new Promise(resolve => {
      waiting?.remove();
      waiting = DeviceEventEmitter.addListener('callScreenUnlocked', () => {
        waiting?.remove();
        resolve();
      });
      tell('open');
    }),
  close: () => tell('close'),
};
