import {type Permission, PermissionsAndroid, Platform} from 'react-native';
import type {Source} from './androidSources';

/** Android tells only when asked whether it will ask again, so an unasked one counts as askable. */
const sourceOf = (permission: Permission): Source => ({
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

/** Later versions let each app add to the gallery without a permission. */
const LAST_WITH_SHARED_STORAGE = 29;

export const androidSources: Record<'phone' | 'storage', Source | null> = {
  phone: sourceOf('android.permission.READ_PHONE_NUMBERS'),
  storage:
    Number(Platform.Version) <= LAST_WITH_SHARED_STORAGE
      ? sourceOf('android.permission.WRITE_EXTERNAL_STORAGE')
      : null,
};
