import type {Device} from '../device';
import type {NativeLibrary} from '../host';

/** Where another question would be in vain. An iPhone asks only once. */
const isDecided = ({system, permissions}: Device, name: string) =>
  system === 'ios' ? Boolean(permissions[name]) : /granted|blocked/.test(permissions[name]);

/** Android takes a question that the user swiped away for a refusal for good. */
const answerOf = (device: Device, name: string) => {
  const state = device.permissions[name];
  return {
    granted: state === 'granted',
    status: state === 'granted' ? 'granted' : state ? 'denied' : 'undetermined',
    canAskAgain: state === 'granted' || !(isDecided(device, name) || state === 'swiped away'),
    expires: 'never',
  };
};

/** Phones refuse the thing itself, too, when its permission is missing. */
export const needPermission = ({permissions}: Device, name: string) => {
  if (permissions[name] !== 'granted') {
    throw new Error(`The user doesn't allow the app to use the ${name}`);
  }
};

/** Who waits for the user's answer, by phone. */
const asking = new WeakMap<Device, string>();

/**
 * Android shows one question at a time, and tells only who asked last of its answer. While React Native and
 * Expo ask at once neither hears of any.
 */
const ask = async (device: Device, name: string, asker: string) => {
  const other = asking.get(device);
  asking.set(device, other && other !== asker ? 'both' : asker);
  const isInFront = device.state === 'active';
  if (isInFront) {
    // Android's question is another app's, an iPhone's lies over this one.
    device.changeState(device.system === 'android' ? 'background' : 'inactive');
  }
  await device.readQuestion();
  if (isInFront) {
    device.changeState('active');
  }
  if (device.system === 'android' && asking.get(device) === 'both') {
    await new Promise(() => undefined);
  }
  asking.delete(device);
  device.permissions[name] = device.answersPermissions;
};

/** The two calls that each library has for a permission. */
export const permission = (device: Device, name: string, asker = 'Expo') => ({
  check: async () => answerOf(device, name),
  request: async () => {
    if (!isDecided(device, name)) {
      await ask(device, name, asker);
    }
    return answerOf(device, name);
  },
});

export const permissions: NativeLibrary = ({device}) => {
  asking.delete(device);
  const notifications = permission(device, 'notifications');
  const camera = permission(device, 'camera');
  const microphone = permission(device, 'microphone');
  const location = permission(device, 'location');
  return {
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: notifications.check,
      requestPermissionsAsync: notifications.request,
    },
    ExpoCamera: {
      getCameraPermissionsAsync: camera.check,
      requestCameraPermissionsAsync: camera.request,
      getMicrophonePermissionsAsync: microphone.check,
      requestMicrophonePermissionsAsync: microphone.request,
    },
    ExpoLocation: {
      getForegroundPermissionsAsync: location.check,
      requestForegroundPermissionsAsync: location.request,
      getLastKnownPositionAsync: async () => {
        needPermission(device, 'location');
        return null;
      },
      getCurrentPositionAsync: async ({accuracy = 3} = {}) => {
        needPermission(device, 'location');
        if (device.system === 'android' && !device.isConnected && accuracy < 4) {
          throw new Error('Current location is unavailable');
        }
        return {coords: {latitude: 53.55, longitude: 9.99, accuracy: 12}, timestamp: Date.now()};
      },
    },
    PermissionsAndroid: {
      checkPermission: async (name: string) => device.permissions[name] === 'granted',
      requestPermission: async (name: string) => {
        const {granted, canAskAgain} = await permission(device, name, 'React Native').request();
        return granted ? 'granted' : canAskAgain ? 'denied' : 'never_ask_again';
      },
    },
  };
};
