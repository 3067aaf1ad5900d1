import {Camera} from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import {Linking, Platform} from 'react-native';
import {type Answer, androidSources, type Source} from './androidSources';
import type {PermissionKind, PermissionStatus, Permissions} from './types';

const toStatus = ({granted, canAskAgain}: Answer): PermissionStatus => {
  if (granted) {
    return 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
};

const sources: Record<PermissionKind, Source | null> = {
  camera: {
    check: Camera.getCameraPermissionsAsync,
    request: Camera.requestCameraPermissionsAsync,
  },
  microphone: {
    check: Camera.getMicrophonePermissionsAsync,
    request: Camera.requestMicrophonePermissionsAsync,
  },
  // A user who shares only some pictures has granted it too.
  gallery: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(),
    request: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
  },
  location: {
    check: Location.getForegroundPermissionsAsync,
    request: Location.requestForegroundPermissionsAsync,
  },
  notifications: {
    check: async () => {
      const {granted, canAskAgain, ios} = await Notifications.getPermissionsAsync();
      // iOS can allow quiet notices without a question; whoever has them isn't asked.
      const isQuiet = ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
      return {granted: granted || isQuiet, canAskAgain};
    },
    request: () => Notifications.requestPermissionsAsync(),
  },
  ...androidSources,
};

/**
 * Android can't tell beforehand whether it will ask: a question that the user swiped away counts as
 * refused for good. To ask is harmless, as a blocked question is answered at once.
 */
const isSure = Platform.OS === 'ios';

let lastQuestion: Promise<unknown> = Promise.resolve();

/**
 * Two libraries ask Android. When both do at once neither ever hears the answer, nor that of a later question. An
 * iPhone may never answer: whoever leaves the app instead would be asked nothing more.
 */
const ask = ({request}: Source) => {
  if (Platform.OS === 'ios') {
    return request();
  }
  const answer = lastQuestion.then(() => request());
  lastQuestion = answer.catch(() => undefined);
  return answer;
};

export const permissions: Permissions = {
  check: async kind => {
    const source = sources[kind];
    if (!source) {
      return 'unavailable';
    }
    const {granted, canAskAgain} = await source.check();
    return toStatus({granted, canAskAgain: canAskAgain || !isSure});
  },
  request: async kind => {
    const source = sources[kind];
    return source ? toStatus(await ask(source)) : 'unavailable';
  },
  openSystemSettings: () => Linking.openSettings(),
};
