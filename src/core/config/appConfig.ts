/** The settings of one edition, as the developer settings may have changed them on this phone. */
export type AppConfig = {
  /** Base address of the service's calls and of its hub. */
  apiHost: string;
  /** When not empty, taken in place of the video bridge that the service names. */
  webrtcDomain: string;
  /** Conferences leave the tenant's own video bridge alone. */
  isVideobridgeSetManually: boolean;
  isConnectionStatsVisible: boolean;
  /** Conferences connect without a room token. */
  isVideobridgeTokenDisabled: boolean;
  /** The camera to start with, until the user has chosen one. */
  isFrontCameraByDefault: boolean;
  isNotificationsFilterVisible: boolean;
  isMedicalHelpButtonVisible: boolean;
  /** The app asks for a newer version before anything else. */
  forceAppUpdate: boolean;
  /** Capture resolution of the camera in conferences. */
  resolution: string;
  /** Opens the store page on iOS. */
  iOSAppId?: string;
  /** How conferences name the app. */
  appName: string;
  /** Opens the store page on Android and chooses the edition's pictures. */
  appId: string;
  /** Log lines also go to the console and to a file that the user can send. */
  enableFileLogging: boolean;
  defaultThemeColor: string;
  isSyncHealthDataAvailable: boolean;
  /** The own picture is the large one as soon as it is there. */
  autoSelectCurrentUserInVideoCall: boolean;
  /** Base address of the identity server. */
  authUrl: string;
  authClientId: string;
  authRedirectUrl: string;
  authLogoutRedirectUrl: string;
  /** The page that shows 3D models and point clouds. */
  mediaViewerLink: string;
};
