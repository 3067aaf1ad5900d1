import {serviceAddresses} from '@/platform/serviceAddresses';
import type {AppConfig} from './appConfig';

const defaults: AppConfig = {
  apiHost: serviceAddresses.apiHost,
  webrtcDomain: '',
  isVideobridgeSetManually: false,
  isConnectionStatsVisible: false,
  isVideobridgeTokenDisabled: false,
  isFrontCameraByDefault: false,
  isNotificationsFilterVisible: true,
  isMedicalHelpButtonVisible: true,
  forceAppUpdate: false,
  resolution: '540',
  iOSAppId: undefined,
  appName: 'Quillora',
  appId: '',
  enableFileLogging: false,
  defaultThemeColor: '#0089CF',
  isSyncHealthDataAvailable: true,
  autoSelectCurrentUserInVideoCall: false,
  authUrl: serviceAddresses.authUrl,
  authClientId: '',
  authRedirectUrl: '',
  authLogoutRedirectUrl: '',
  mediaViewerLink: serviceAddresses.mediaViewerLink,
};

/** An edition is known at the identity server by its client id and its own addresses to return to. */
const edition = (appId: string, authClientId: string, changes: Partial<AppConfig> = {}) => ({
  ...defaults,
  appId,
  authClientId,
  authRedirectUrl: `${appId}.identityserver://oauthredirect`,
  authLogoutRedirectUrl: `${appId}.identityserver://logout`,
  ...changes,
});

/** The number of the edition's page in Apple's store, known once the edition is published there. */
const iOSAppId = process.env.EXPO_PUBLIC_IOS_APP_ID || undefined;

/** One build serves every edition; the application identifier chooses. */
export const editionDefaults: Record<string, AppConfig> = {
  'com.vorlan.react': edition('com.vorlan.react', 'quillora_mobile'),
  'com.pexar.view': edition('com.pexar.view', 'ruroruzur_ozirer', {
    appName: 'RazodOrod',
    forceAppUpdate: true,
    iOSAppId,
    isSyncHealthDataAvailable: false,
    isMedicalHelpButtonVisible: false,
    autoSelectCurrentUserInVideoCall: true,
  }),
  'com.vorlan.quillora.health': edition('com.vorlan.quillora.health', 'quillorahealth_mobile', {
    appName: 'Quillora Health',
    apiHost: `${serviceAddresses.apiHost}/health`,
    authUrl: serviceAddresses.healthAuthUrl,
    forceAppUpdate: true,
    iOSAppId,
    isFrontCameraByDefault: true,
    isNotificationsFilterVisible: false,
    defaultThemeColor: '#1b4965',
  }),
  default: defaults,
};

export const getDefaultConfig = (appId: string): AppConfig => ({
  ...(Object.hasOwn(editionDefaults, appId) ? editionDefaults[appId] : editionDefaults.default),
  appId,
});
