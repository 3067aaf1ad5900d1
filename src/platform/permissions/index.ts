import {Camera} from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import {
  type Permission as AndroidPermission,
  Linking,
  PermissionsAndroid,
  Platform,
} from 'react-native';
import type {PermissionKind, PermissionStatus, Permissions} from './types';

type Answer = {granted: boolean; canAskAgain: boolean};
type Source = {check(): Promise<Answer>; request(): Promise<Answer>};

const toStatus = ({granted, canAskAgain}: Answer): PermissionStatus => {
  if (granted) {
    return 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
};

/** Android tells only when asked whether it will ask again, so an unasked one counts as askable. */
const android = (permission: AndroidPermission): Source => ({
  check: async () => ({
    granted: await PermissionsAndroid.check(permission),
    canAskAgain: true,
  }),
  request: async () => {
    const answer = await PermissionsAndroid.request(permission);
    return {
      granted: answer === PermissionsAndroid.RESULTS.GRANTED,
      canAskAgain: answer !== PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN,
    };
  },
});

const LAST_WITH_SHARED_STORAGE = 28;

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
    check: Notifications.getPermissionsAsync,
    request: () => Notifications.requestPermissionsAsync(),
  },
  phone: Platform.OS === 'android' ? android('android.permission.READ_PHONE_NUMBERS') : null,
  storage:
    Platform.OS === 'android' && Platform.Version <= LAST_WITH_SHARED_STORAGE
      ? android('android.permission.WRITE_EXTERNAL_STORAGE')
      : null,
};

export const permissions: Permissions = {
  check: async kind => {
    const source = sources[kind];
    return source ? toStatus(await source.check()) : 'unavailable';
  },
  request: async kind => {
    const source = sources[kind];
    return source ? toStatus(await source.request()) : 'unavailable';
  },
  openSystemSettings: () => Linking.openSettings(),
};
