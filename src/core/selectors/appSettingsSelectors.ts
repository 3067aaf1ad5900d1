import {getGlobalConfig} from '@/core/config/globalConfig';
import type {RootState} from '@/core/store/rootReducer';

export const isConnectedSelector = (state: RootState) => state.appSettings.isConnected;
export const isInitializingAppSelector = (state: RootState) =>
  state.appSettings.isInitializingApp ?? true;

// Tenant
export const tenantSubdomainSelector = (state: RootState) => state.appSettings.tenantSubdomain;
export const tenantSettingsSelector = (state: RootState) => state.appSettings.tenantSettings;
export const tenantStorageSelector = (state: RootState) => state.appSettings.tenantStorage;
export const tenantStorageListSelector = (state: RootState) => state.appSettings.tenantStorageList;
export const isOfflineAvailableForTenantSelector = (state: RootState) =>
  Boolean(tenantSettingsSelector(state).isOfflineAvailable);
export const isAiAvailableSelector = (state: RootState) =>
  Boolean(tenantSettingsSelector(state).isAiAvailable);
export const isQuestionInfoAvailableSelector = (state: RootState) =>
  tenantSettingsSelector(state).isQuestionInfoAvailable;
export const isTranslationEnabledSelector = (state: RootState) =>
  tenantSettingsSelector(state).isTranslationEnabled;
export const isAlertOwnerAvailableSelector = (state: RootState) =>
  tenantSettingsSelector(state).isAlertOwnerAvailable;
export const isBillingEnabledSelector = (state: RootState) =>
  tenantSettingsSelector(state).isBillingEnabled;

// Sign-in and connection
export const isLogedInSelector = (state: RootState) => state.appSettings.isLoggedIn;
export const isSignalRConnectedSelector = (state: RootState) =>
  state.appSettings.isSignalRConnected;
/**
 * Each connection to the hub has a number of its own, and no connection is 0. A screen that rests behind
 * others sees by it that the hub was away, though it was back in time.
 */
export const hubConnectionSelector = ({appSettings}: RootState) =>
  appSettings.isSignalRConnected ? appSettings.hubConnectionCount : 0;
export const lastAuthInfoUpdateSelector = (state: RootState) =>
  state.appSettings.lastAuthInfoUpdate;
export const isOfflineModeSelector = (state: RootState) => state.appSettings.offlineMode.isOffline;
export const isOfflineModeLockedSelector = (state: RootState) =>
  state.appSettings.offlineMode.isLocked;

// Pushes and links
export const externalTriggerSelector = (state: RootState) => state.appSettings.externalTrigger;
export const pushNotificationTopicsSelector = (state: RootState) =>
  state.appSettings.pushNotificationTopics;

// Choices of this phone
export const snapshotResolutionSelector = (state: RootState) =>
  state.appSettings.snapshotResolution;

/** The user's choice; until there is one, the edition's default. */
export const isFrontCameraSelector = (state: RootState): boolean | undefined =>
  state.appSettings.isFrontCamera ?? getGlobalConfig()?.isFrontCameraByDefault;
