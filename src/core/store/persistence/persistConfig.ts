/**
 * What survives a restart. A member that is added to a slice, at whatever depth, needs nothing here:
 * older states get its initial value. What changes its meaning raises the version and gets a step in
 * `persistMigrations`. What should start anew each time is named with `forgetAtRestart`.
 */
export const persistConfig = {
  version: 43,
  slices: [
    'appSettings',
    'currentUser',
    'maintenanceBanner',
    'userTenantPermissionsLevel',
    'sessions',
    'sessionsSettings',
    'externalNotifications',
    'defaultJitsiConfig',
    'session',
    'forms',
    'currentContentPages',
    'currentContentUsers',
    'currentContentMessages',
    'unsentMessages',
    'theme',
    'trackingMap',
    'health',
  ],
  /** The others tell of this run alone: whether it is connected, what it was asked to open. */
  appSettings: [
    'offlineMode',
    'isLoggedIn',
    'lastAuthInfoUpdate',
    'tenantStorage',
    'tenantStorageList',
    'tenantSubdomain',
    'timeZone',
    'tenantSettings',
    'snapshotResolution',
    'pushNotificationTopics',
    'isFrontCamera',
  ],
} as const;
