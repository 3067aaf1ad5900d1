import {DeviceEventEmitter, type EmitterSubscription, Linking} from 'react-native';

let waiting: EmitterSubscription | undefined;

/**
 * Android's second screen (see scripts/phoneBuild) has no module to speak to: it takes the wish to open
 * something as the wish for the app.
 */
export const openApp = () =>
  new Promise<void>(resolve => {
    waiting?.remove();
    waiting = DeviceEventEmitter.addListener('callScreenUnlocked', () => {
      waiting?.remove();
      resolve();
    });
    Linking.openURL('ring:open').catch(() => undefined);
  });
