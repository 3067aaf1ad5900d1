/*
 * Tests which device permissions a feature check asks for, in what order and with what result, and
 * how role codes turn into names and back. Both platform modules are mocked, one for the system
 * and its version, the other for the user's replies. A device test sets the replies with `answer`,
 * gets the checks from `checksOn` and reads the requests back with `asked`.
 */
import {appInfo} from '@/platform/appInfo';
import {permissions} from '@/platform/permissions';
import {
  DEFAULT_SELECTED_ROLES,
  getUserRoleNamesFromUserRoles,
  getUserRoleNamesList,
  getUserRolesFromUserRoleNames,
} from './roles';

jest.mock('@/platform/appInfo', () => ({appInfo: {system: 'ios', systemVersion: 17}}));
jest.mock('@/platform/permissions', () => ({permissions: {check: jest.fn(), request: jest.fn()}}));

type Checks = typeof import('./devicePermissions');
/**
 * The tested module works out `isAndroid` and `needsPhonePermission` once, while it loads. So the
 * system is set before the `require`, and each call loads a fresh copy.
 */
const checksOn = (system: 'ios' | 'android', systemVersion = 30) => {
  Object.assign(appInfo, {system, systemVersion});
  let checks = {} as Checks;
  jest.isolateModules(() => {
    checks = require('./devicePermissions');
  });
  return checks;
};

/** The user refuses what is named here, and grants the rest when asked. */
const answer = (refused: string[], status = 'denied') => {
  jest
    .mocked(permissions.check)
    .mockReset()
    .mockResolvedValue(status as 'denied');
  // The reset also forgets earlier calls, so `asked` tells only of requests since the last
  // `answer`.
  jest
    .mocked(permissions.request)
    .mockReset()
    .mockImplementation(async kind => (refused.includes(kind) ? 'blocked' : 'granted'));
};
const asked = () => jest.mocked(permissions.request).mock.calls.map(([kind]) => kind);

// A row holds the system, the check, the refused kinds, the result and the kinds asked for in
// order. A refused camera ends the iOS camera check before gallery and location, but not the
// conference check, where it is optional.
it.each([
  ['ios', 'checkDeviceCameraPermissions', [], true, ['camera', 'gallery', 'location']],
  ['ios', 'checkDeviceCameraPermissions', ['camera'], false, ['camera']],
  ['android', 'checkDeviceCameraPermissions', [], true, ['camera', 'location', 'storage']],
  [
    'ios',
    'checkDeviceConferencePermissions',
    ['camera'],
    true,
    ['microphone', 'camera', 'location', 'gallery'],
  ],
  ['android', 'checkDevicePureGaleryPermissions', ['gallery'], true, []],
  ['android', 'checkDeviceGaleryPermissions', ['location'], true, ['location']],
] as const)('%s: %s, refused %s: %s', async (system, check, refused, isAllowed, kinds) => {
  answer([...refused]);
  expect(await checksOn(system)[check]()).toBe(isAllowed);
  expect(asked()).toEqual(kinds);
});

it('asks neither when told not to, nor for what the system has blocked', async () => {
  const {checkDeviceLocationPermissions} = checksOn('ios');
  answer([]);
  // A request would be granted here, so false shows that none was made.
  expect(await checkDeviceLocationPermissions(false)).toBe(false);
  answer([], 'blocked');
  expect(await checkDeviceLocationPermissions()).toBe(false);
  expect(asked()).toEqual([]);
});

// On Android 31 the status is still "denied" and the call screen's check doesn't ask, hence false
// and a single "phone" in the list.
it.each([
  ['ios', 17, true, ['notifications']],
  ['android', 30, true, []],
  ['android', 31, false, ['phone']],
  ['android', 33, false, ['notifications', 'phone']],
] as const)(
  '%s %i: the call screen, and what notices ask for',
  async (system, version, isAllowed, kinds) => {
    const checks = checksOn(system, version);
    answer([]);
    expect(await checks.checkVoipNotificationPermission()).toBe(isAllowed);
    await checks.requestPushNotificationPermissions();
    expect(asked()).toEqual(kinds);
  },
);

it('an Android phone that is not in front and cannot ask still gets its pushes', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
  answer([]);
  // Has to follow `answer`, which resets this mock.
  jest.mocked(permissions.request).mockRejectedValue(new Error('not attached to an Activity'));
  await checksOn('android', 33).requestPushNotificationPermissions();
  expect(console.warn).toHaveBeenCalledTimes(1);
});

it("turns roles into names and back, guests by the tenant's word", () => {
  expect(getUserRolesFromUserRoleNames(getUserRoleNamesList('Visitor'), 'Visitor')).toEqual(
    DEFAULT_SELECTED_ROLES,
  );
  expect(getUserRoleNamesFromUserRoles([8, 2, 3 as never], 'Guest')).toEqual([
    'Guest',
    'Session Admin',
  ]);
  expect(getUserRoleNamesFromUserRoles([8, 2], '')).toEqual(['Session Admin']);
  expect(getUserRolesFromUserRoleNames(['User'])).toEqual([6]);
  expect(getUserRolesFromUserRoleNames(['User'], 'User')).toEqual([8]);
});
