import {BackHandler, DeviceEventEmitter, type EmitterSubscription, Linking} from 'react-native';
import type {RingScreen} from './types';

let waiting: EmitterSubscription | undefined;

/**
 * Android's second screen (made by scripts/phoneBuild) has no module to speak to. It takes whatever it
 * is to open for the app, which it opens once the user has unlocked the phone.
 */
export const ringScreen: RingScreen = {
  openApp: () =>
    new Promise(resolve => {
      waiting?.remove();
      waiting = DeviceEventEmitter.addListener('callScreenUnlocked', () => {
        waiting?.remove();
        resolve();
      });
      Linking.openURL('app:');
    }),
  close: BackHandler.exitApp,
};
