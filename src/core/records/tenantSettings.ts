import pluralize from 'pluralize';

/** Features that the tenant switches on, each by the service's name for it. */
const flagKeys = {
  isTenantVideobridge: 'showVideobridgeRegionDropdown',
  isOfflineAvailable: 'isOfflineAvailable',
  isAiAvailable: 'showMenuAI',
  isQuestionInfoAvailable: 'isControlInfoEnabled',
  isTranslationEnabled: 'isChatTranslationEnabled',
  isProMode: 'isProModeAvailable',
  isRecordingEnabled: 'isRecordingEnabled',
  isAlertOwnerAvailable: 'isAlertOwnerAvailable',
  isBillingEnabled: 'isBillingEnabled',
  isUserMapEnabled: 'isMobileTrackingEnabled',
  isFormConfirmationEnabled: 'isFormAnswerConfirmationEnabled',
  useSessionNameConvention: 'useSessionNameConvention',
  soundNotificationOnCallJoin: 'soundNotificationOnCallJoin',
  showAllSessionsOriginalTenantCol: 'showAllSessionsOriginalTenantCol',
  isSessionGuestRoleEnabled: 'isSessionGuestRoleEnabled',
  showHealthData: 'showHealthData',
  showMenuAI: 'showMenuAI',
  showFormUsers: 'showFormUsers',
  showCertificates: 'showCertificates',
  isAccountDeletionEnabled: 'isAccountDeletionEnabled',
  isContentMetadataEnabled: 'isContentMetadataEnabled',
  isCalendarEnabled: 'isCalendarEnabled',
  isRemindersEnabled: 'showReminders',
  isInContentReviewEnabled: 'isInContentReviewEnabled',
  isChatEnabled: 'isChatEnabled',
  isHospitalsLocationsEnabled: 'isHospitalsLocationsEnabled',
  isVideoCallsEnabled: 'isVideoCallsEnabled',
  isChatSpeechToTextEnabled: 'isChatSpeechToTextEnabled',
  isMfaEnabled: 'isMfaEnabled',
  isPageFolderAuthorizationEnabled: 'isPageFolderAuthorizationEnabled',
  isLidarScanningEnabled: 'isLidarScanningEnabled',
  isNewMainPageViewEnabled: 'isNewMainPageViewEnabled',
  isFormRecordEnabled: 'isFormRecordEnabled',
  isFormSignatureEnabled: 'isFormSignatureEnabled',
  isSwitchTenantFeatureEnabled: 'isSwitchTenantFeatureEnabled',
  isTrainingMaterialsEnabled: 'isTrainingMaterialsEnabled',
} as const;

type TenantFlags = Record<keyof typeof flagKeys, boolean>;

export type TenantSettings = TenantFlags & {
  tenantName: string;
  sessionsNavbarTitle: string;
  sessionGuestRoleDisplayName: string;
  contentMetadataButtonLabel: string;
  formsTitle: string;
  formTitle: string;
  bannerUrl: string;
  guestRoleDisplayName: string;
  mobileBackgroundUrl?: string;
  trainingMaterialsTitle: string;
  trainingMaterialTitle: string;
};

/** The tenant's settings as the service sends them: any field can be missing or empty. */
export const tenantSettingsMapper = (settings: Record<string, unknown>): TenantSettings => {
  const text = (key: string, otherwise = '') => (settings[key] as string | undefined) || otherwise;
  const flags = Object.fromEntries(
    Object.entries(flagKeys).map(([flag, key]) => [flag, Boolean(settings[key])]),
  ) as TenantFlags;
  const trainingMaterialsTitle = text('trainingMaterialsTitle', 'Training materials');
  return {
    ...flags,
    tenantName: text('name'),
    sessionsNavbarTitle: text('sessionsNavbarTitle', 'Sessions'),
    sessionGuestRoleDisplayName: text('sessionGuestRoleDisplayName', 'Session guest'),
    contentMetadataButtonLabel: text('contentMetadataButtonLabel', 'Content Metadata'),
    formsTitle: text('formsTitle', 'Forms'),
    formTitle: pluralize.singular(text('formsTitle')) || 'Form',
    bannerUrl: text('mobileLogoUrl') || text('logoUrl'),
    guestRoleDisplayName: text('guestRoleDisplayName', 'Guest'),
    mobileBackgroundUrl: settings.mobileBackgroundUrl as string | undefined,
    trainingMaterialsTitle,
    trainingMaterialTitle: pluralize.singular(trainingMaterialsTitle) || 'Training material',
  };
};
