import {showAlert} from '../alert/index.web';
import type {PermissionKind, PermissionStatus, Permissions} from './types';

/** What a browser calls the permissions that it has. The others need none here. */
const NAMES: Partial<Record<PermissionKind, string>> = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
  notifications: 'notifications',
};

const STATUSES = {granted: 'granted', prompt: 'denied', denied: 'blocked'} as const;

const check = async (kind: PermissionKind): Promise<PermissionStatus> => {
  const name = NAMES[kind] as PermissionName | undefined;
  if (!name) {
    return kind === 'gallery' ? 'granted' : 'unavailable';
  }
  try {
    return STATUSES[(await navigator.permissions.query({name})).state];
  } catch {
    // Not every browser tells about every permission beforehand: asking will show.
    return 'denied';
  }
};

/** A browser asks when the thing itself is used for the first time. */
const use: Partial<Record<PermissionKind, () => Promise<unknown>>> = {
  camera: () => openAndClose({video: true}),
  microphone: () => openAndClose({audio: true}),
  location: () =>
    new Promise((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(
        resolve,
        // The search itself may fail, or take for ever: only the permission is wanted here.
        error => (error.code === error.PERMISSION_DENIED ? reject(error) : resolve(undefined)),
        {timeout: 0, maximumAge: Number.POSITIVE_INFINITY},
      ),
    ),
  notifications: async () => {
    if ((await Notification.requestPermission()) !== 'granted') {
      throw new Error('Notifications are refused');
    }
  },
};

const openAndClose = async (devices: MediaStreamConstraints) => {
  const stream = await navigator.mediaDevices.getUserMedia(devices);
  for (const track of stream.getTracks()) {
    track.stop();
  }
};

export const permissions: Permissions = {
  check,
  request: async kind => {
    if (!use[kind]) {
      return check(kind);
    }
    try {
      await use[kind]();
      return 'granted';
    } catch {
      // Refused, or there is no such device: either way the user can't go on with it now.
      return (await check(kind)) === 'granted' ? 'unavailable' : 'blocked';
    }
  },
  openSystemSettings: async () =>
    showAlert(
      'Permissions',
      "Your browser keeps them: press the sign to the left of the page's address.",
    ),
};
