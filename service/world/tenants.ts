/*
 * Builds the ten tenants, which differ in switches, colours, titles, storages and in how their
 * door answers. createTenants passes each through a local helper that fills in the defaults, and
 * puts the given address before the paths of pictures. The first three carry a full set of
 * switches, the others few settings or none. The maintenance message is written once, when the
 * tenants are made, and doesn't move with the clock afterwards.
 */
import type {Tenant} from './types';

/** Every switch that a tenant has, by the service's name for it. */
const allSwitches = [
  'showVideobridgeRegionDropdown',
  'isOfflineAvailable',
  'showMenuAI',
  'isControlInfoEnabled',
  'isChatTranslationEnabled',
  'isProModeAvailable',
  'isRecordingEnabled',
  'isAlertOwnerAvailable',
  'isBillingEnabled',
  'isMobileTrackingEnabled',
  'isFormAnswerConfirmationEnabled',
  'useSessionNameConvention',
  'soundNotificationOnCallJoin',
  'showAllSessionsOriginalTenantCol',
  'isSessionGuestRoleEnabled',
  'showHealthData',
  'showFormUsers',
  'showCertificates',
  'isAccountDeletionEnabled',
  'isContentMetadataEnabled',
  'isCalendarEnabled',
  'showReminders',
  'isInContentReviewEnabled',
  'isChatEnabled',
  'isHospitalsLocationsEnabled',
  'isVideoCallsEnabled',
  'isChatSpeechToTextEnabled',
  'isMfaEnabled',
  'isPageFolderAuthorizationEnabled',
  'isLidarScanningEnabled',
  'isNewMainPageViewEnabled',
  'isFormRecordEnabled',
  'isFormSignatureEnabled',
  'isSwitchTenantFeatureEnabled',
  'isTrainingMaterialsEnabled',
] as const;

/** The roofers' switches are the carers' turned round, so that every switch is seen both ways. */
const onlyForCarers: string[] = [
  'isNewMainPageViewEnabled',
  'showHealthData',
  'isHospitalsLocationsEnabled',
];

/**
 * Names every switch, with false for those that are off. That differs from a tenant such as 4,
 * whose settings lack the names altogether.
 */
const switches = (isOn: (name: string) => boolean) =>
  Object.fromEntries(allSwitches.map(name => [name, isOn(name)]));

/**
 * Ids are made from the tenant's: tenant 3 has 31, 32 and 33. They stay unique as long as a tenant
 * has fewer than ten storages. Without hasDefault no storage is marked, which tenant 4 uses.
 */
const storagesOf = (tenantId: number, hasDefault = true) =>
  ['Europe', 'North America', 'Asia'].map((name, index) => ({
    StorageGroupId: tenantId * 10 + index + 1,
    IsDefault: hasDefault && index === 0,
    Name: name,
    TenantId: tenantId,
  }));

/** "05.03.2025 12:30" */
const writeTime = (time: Date) => {
  // "2025-03-05T12:30:00.000Z" falls into 2025, 03, 05, 12, 30 and a rest with the seconds, which
  // is dropped. The ISO form is in UTC whatever the machine's time zone is, so the written time is
  // too.
  const [year, month, day, hour, minute] = time.toISOString().split(/[-T:]/);
  return `${day}.${month}.${year} ${hour}:${minute}`;
};

/**
 * The work starts 30 hours from now and takes two. Made on 04.03.2025 at 06:30 UTC, the message
 * says from 05.03.2025 12:30 to 05.03.2025 14:30.
 */
const announceMaintenance = () => {
  const start = new Date(Date.now() + 30 * 3_600_000);
  const end = new Date(start.getTime() + 2 * 3_600_000);
  return `We update our servers from <startDateTime>${writeTime(start)}</startDateTime> to <endDateTime>${writeTime(end)}</endDateTime>. Please finish your calls before. See https://lakeside.example/news for more, and call +49 30 5550100 if anything is urgent.`;
};

export const createTenants = (address: string): Tenant[] => {
  // The name is copied into the settings only if there are others, so a tenant without any keeps a
  // truly empty object. What is in more comes last and replaces the defaults, as the storages of
  // tenant 4 and the doors do.
  const tenant = (
    id: number,
    subdomain: string,
    name: string,
    settings: Record<string, unknown> = {},
    more: Partial<Tenant> = {},
  ): Tenant => ({
    id,
    subdomain,
    name,
    settings: Object.keys(settings).length ? {name, ...settings} : settings,
    storages: storagesOf(id),
    creationLimit: null,
    maintenanceMessage: '',
    door: 'open',
    ...more,
  });
  // The address has to come without a slash at its end, because the path starts with one.
  const picture = (name: string) => `${address}/files/tenants/${name}`;

  // sessions.ts and training.ts refer to tenants by these numbers. Tenants 8 and 9 keep the open
  // door: whether a user is disabled is a matter of each membership's state, not of the tenant.
  return [
    tenant(1, 'highroof', 'Highroof Inspections', {
      ...switches(name => !onlyForCarers.includes(name)),
      mobilePrimaryColor: '#2E7D32',
      mobileLogoUrl: picture('highroof-banner.png'),
      mobileBackgroundUrl: picture('highroof-background.jpg'),
      sessionsNavbarTitle: 'Inspections',
      sessionGuestRoleDisplayName: 'Site visitor',
      guestRoleDisplayName: 'Visitor',
      contentMetadataButtonLabel: 'Measurements',
      formsTitle: 'Checklists',
      trainingMaterialsTitle: 'Courses',
    }),
    tenant(2, 'harbourcare', 'Harbour Home Care', {
      ...switches(name => onlyForCarers.includes(name)),
      mainButtonColor: '#7B3F8C',
      logoUrl: picture('harbourcare-banner.png'),
      sessionsNavbarTitle: 'Visits',
      formsTitle: 'Care plans',
    }),
    tenant(
      3,
      'lakeside',
      'Lakeside Remote Care',
      {
        ...switches(() => true),
        mobilePrimaryColor: '#00695C',
        mobileLogoUrl: picture('lakeside-banner.png'),
        mobileBackgroundUrl: picture('highroof-background.jpg'),
      },
      {maintenanceMessage: announceMaintenance()},
    ),
    tenant(4, 'plain', 'Plain and Simple', {}, {storages: storagesOf(4, false)}),
    tenant(5, 'oddcolour', 'Odd Colour Works', {
      mobilePrimaryColor: 'not a colour',
      isChatEnabled: true,
      isProModeAvailable: true,
      isSwitchTenantFeatureEnabled: true,
    }),
    tenant(6, 'twofactor', 'Vault Surveys (two-factor)', {}, {door: 'needsTwoFactor'}),
    tenant(7, 'restricted', 'Closed Quarry (restricted)', {}, {door: 'restricted'}),
    tenant(8, 'returning', 'Old Mill (profile to activate)'),
    tenant(9, 'disabled', 'Gone North (profile disabled)'),
    tenant(10, 'broken', 'Broken Bridge (out of order)', {}, {door: 'broken'}),
  ];
};
