import {createHash, randomUUID, webcrypto} from 'node:crypto';
import editions from '../../../editions.json';
import type {NativeLibrary} from '../host';

const appId = 'com.vorlan.react';

/** Small things that the phone knows or does for every app. */
export const system: NativeLibrary = ({device, emit, coverAll}) => {
  const {startLink} = device;
  const links = {
    // An iPhone tells with what the script was started, Android with what its screens were.
    getInitialURL: async () => (device.system === 'ios' ? startLink : device.startLink),
    // An iPhone before version 17 knows no links with spaces.
    canOpenURL: async (url: string) => device.system === 'android' || !url.includes(' '),
    openURL: async (url: string) => {
      const ring = device.overLock.at(-1);
      if (ring) {
        ring.openApp();
      } else {
        device.opened.push(url);
      }
      return true;
    },
    openSettings: async () => undefined,
    sendIntent: async () => undefined,
  };
  return {
    [device.system === 'android' ? 'IntentAndroid' : 'LinkingManager']: links,
    ExpoLinking: {getLinkingURL: () => device.startLink, clearInitialURL: () => undefined},
    ExpoApplication: {
      applicationId: appId,
      applicationName: editions[appId].name,
      nativeApplicationVersion: '3.4.0',
      nativeBuildVersion: '512',
    },
    ExpoDevice:
      device.system === 'android'
        ? {brand: 'google', modelName: 'Pixel 10'}
        : {brand: 'Apple', modelName: 'iPhone 17'},
    ExpoBattery: {getBatteryLevelAsync: async () => 0.8},
    ExponentConstants: {
      manifest: {...editions[appId], scheme: `${appId}.identityserver`, extra: {appId}},
      executionEnvironment: 'bare',
      appOwnership: null,
    },
    ExpoCrypto: {
      getRandomValues: <Values extends Uint8Array>(values: Values) => {
        values.set(webcrypto.getRandomValues(new Uint8Array(values.length)));
        return values;
      },
      randomUUID,
      digestStringAsync: async (
        algorithm: string,
        text: string,
        {encoding}: {encoding: 'hex' | 'base64'},
      ) => createHash(algorithm.replace('-', '')).update(text).digest(encoding),
    },
    ExpoAsset: {downloadAsync: async (url: string) => url},
    ExpoFontLoader: {getLoadedFonts: () => [], loadAsync: async () => undefined},
    ExpoFontUtils: {},
    ExpoClipboard: {
      setStringAsync: async (text: string) => {
        device.copied = text;
        return true;
      },
    },
    ExpoSharing: {
      shareAsync: async (url: string) => {
        if (!url.startsWith('file:')) {
          throw new Error('Only files of the phone can be shared');
        }
        device.shared.push(url);
      },
    },
    ExpoLocalization: {getCalendars: () => [{firstWeekday: 2, uses24hourClock: true}]},
    ExpoKeepAwake: {
      activate: async (tag: string) => void device.awakeFor.add(tag),
      deactivate: async (tag: string) => void device.awakeFor.delete(tag),
    },

    // Signing in: an iPhone waits for the way back, Android only opens its browser.
    ExpoWebBrowser: {
      openAuthSessionAsync: async (page: string, returnTo: string) => {
        const close = coverAll();
        const target = await device.browse(page).finally(close);
        return target?.startsWith(returnTo) ? {type: 'success', url: target} : {type: 'cancel'};
      },
      openBrowserAsync: async (page: string, {createTask = true} = {}) => {
        if (device.system === 'ios') {
          await device.browse(page);
          return {type: 'cancel'};
        }
        // One that was left open comes to the front again, whatever the app asks for.
        const shown = createTask ? (device.leftPage ?? page) : page;
        device.leftPage = createTask ? shown : device.leftPage;
        setTimeout(async () => {
          device.changeState('background');
          const target = await device.browse(shown);
          device.leftPage = null;
          if (target) {
            emit('url', {url: target});
          }
          device.changeState('active');
        }, 1);
        return {type: 'opened'};
      },
      dismissBrowser: async () => ({type: 'dismiss'}),
    },
  };
};
