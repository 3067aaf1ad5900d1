import {appInfo} from '@/platform/appInfo';
import {permissions} from '@/platform/permissions';
import type {PermissionKind} from '@/platform/permissions/types';

type Needs = {
  required: PermissionKind[];
  /** Asked for along the way; the feature works without them. */
  optional?: PermissionKind[];
};

const isAndroid = appInfo.system === 'android';

/** Only a status of "denied" lets the system ask the user. */
const checkDevicePermission = async (kind: PermissionKind, isAsking: boolean) => {
  const status = await permissions.check(kind);
  return (status === 'denied' && isAsking ? await permissions.request(kind) : status) === 'granted';
};

/** One prompt at a time, and none after the first refusal of what the feature needs. */
const createCheck =
  (needs: Needs, androidNeeds = needs) =>
  async (isAsking = true): Promise<boolean> => {
    const {required, optional = []} = isAndroid ? androidNeeds : needs;
    for (const kind of required) {
      if (!(await checkDevicePermission(kind, isAsking))) {
        return false;
      }
    }
    for (const kind of isAsking ? optional : []) {
      await checkDevicePermission(kind, true);
    }
    return true;
  };

// Whether a feature may go on. Each asks the user unless it is called with false.
export const checkDeviceAudioPermissions = createCheck({required: ['microphone']});
export const checkDeviceCameraPermissions = createCheck(
  {required: ['camera', 'gallery'], optional: ['location']},
  {required: ['camera'], optional: ['location', 'storage']},
);
export const checkDeviceConferencePermissions = createCheck(
  {required: ['microphone'], optional: ['camera', 'location', 'gallery']},
  {required: ['microphone'], optional: ['camera', 'location', 'storage']},
);
export const checkDeviceGaleryPermissions = createCheck(
  {required: ['gallery'], optional: ['location']},
  {required: [], optional: ['location']},
);
export const checkDeviceLidarPermissions = createCheck({
  required: ['camera'],
  optional: ['location'],
});
export const checkDeviceLocationPermissions = createCheck({required: ['location']});
export const checkDevicePureCameraPermissions = createCheck({required: ['camera']});
export const checkDevicePureGaleryPermissions = createCheck(
  {required: ['gallery']},
  {required: []},
);
export const checkDeviceVideoCameraPermissions = createCheck(
  {required: ['camera', 'microphone', 'gallery'], optional: ['location']},
  {required: ['camera', 'microphone'], optional: ['location', 'storage']},
);

const needsPhonePermission = isAndroid && appInfo.systemVersion >= 31;

/** Whether the phone's own call screen can be used. Never asks. */
export const checkVoipNotificationPermission = async (): Promise<boolean> =>
  !needsPhonePermission || checkDevicePermission('phone', false);

/**
 * Asks for what notices and ringing need. The answers change nothing here, nor does a phone that can't
 * ask: both may be allowed later.
 */
export const requestPushNotificationPermissions = async () => {
  try {
    if (!isAndroid || appInfo.systemVersion >= 33) {
      await checkDevicePermission('notifications', true);
    }
    if (needsPhonePermission) {
      await checkDevicePermission('phone', true);
    }
  } catch (failure) {
    console.warn('No permissions for push notifications', failure);
  }
};
