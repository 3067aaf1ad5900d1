import {createReducer} from '@reduxjs/toolkit';
import * as app from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import * as login from '@/core/actions/loginActions';
import {toRecord} from '@/core/api/outsideValues';
import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {resolutionTypes, type SnapshotResolution} from '@/core/records/snapshotResolution';
import {type TenantSettings, tenantSettingsMapper} from '@/core/records/tenantSettings';
import {type TenantStorage, tenantStorageMapper} from '@/core/records/tenantStorage';
import {joinWork} from '@/core/store/persistence/restoredReducer';

export type AppSettingsState = {
  /** The last network state that the app acted on. */
  isConnected: boolean;
  /** Start-up or a change of sign-in is still running. */
  isInitializingApp: boolean;
  tenantSubdomain: string | null;
  tenantStorage: TenantStorage | null;
  tenantStorageList: TenantStorage[];
  /** Empty until a tenant's settings are loaded. */
  tenantSettings: Partial<TenantSettings>;
  timeZone: number;
  /** When the signed-in user's data were last loaded whole. With it the app can start offline. */
  lastAuthInfoUpdate: string | null;
  isSignalRConnected: boolean;
  /** Since the start. The service forgets with each what the one before had subscribed to. */
  hubConnectionCount: number;
  /** `isLocked`: the user chose offline mode, so a returning network doesn't end it. */
  offlineMode: {isOffline: boolean; isLocked: boolean};
  isLoggedIn: boolean;
  snapshotResolution: SnapshotResolution;
  externalTrigger: ExternalTrigger | null;
  pushNotificationTopics: string[];
  /** Null until the user chooses; then the edition's default doesn't count any more. */
  isFrontCamera: boolean | null;
};

const initialState: AppSettingsState = {
  isConnected: false,
  isInitializingApp: true,
  tenantSubdomain: null,
  tenantStorage: null,
  tenantStorageList: [],
  tenantSettings: {},
  timeZone: 0,
  lastAuthInfoUpdate: null,
  isSignalRConnected: false,
  hubConnectionCount: 0,
  offlineMode: {isOffline: false, isLocked: false},
  isLoggedIn: false,
  snapshotResolution: resolutionTypes[1],
  externalTrigger: null,
  pushNotificationTopics: [],
  isFrontCamera: null,
};

export const appSettingsReducer = createReducer(initialState, builder => {
  builder
    .addCase(app.disconnect, state => {
      state.isConnected = false;
    })
    .addCase(app.reconnect, state => {
      state.isConnected = true;
    })
    .addCase(app.resetAppInited, state => {
      state.isInitializingApp = true;
    })
    .addCase(app.initAppSuccess, state => {
      state.isInitializingApp = false;
    })
    .addCase(login.tenantLoginSuccess, state => {
      state.isInitializingApp = false;
      state.isLoggedIn = true;
    })
    .addCase(login.tenantLoginFailed, state => {
      state.isInitializingApp = false;
      state.isLoggedIn = false;
    })
    .addCase(login.logout, state => {
      state.isLoggedIn = false;
      state.externalTrigger = null;
    })
    .addCase(login.logoutSuccess, (state, {payload}) => {
      // A switch of tenant keeps the loading screen until the next tenant login has ended.
      if (!payload.keepIdentity) {
        state.isInitializingApp = false;
      }
    })
    .addCase(app.setTenantSubdomain, (state, {payload}) => {
      state.tenantSubdomain = payload;
    })
    .addCase(app.getTenantStorageListSuccess, (state, {payload}) => {
      const storages = payload.response.data.map(tenantStorageMapper);
      const chosenId = state.tenantStorage?.storageGroupId;
      state.tenantStorageList = storages;
      state.tenantStorage =
        storages.find(({storageGroupId}) => storageGroupId === chosenId) ??
        storages.find(({isDefault}) => isDefault) ??
        state.tenantStorage;
    })
    .addCase(app.setTenantStorage, (state, {payload}) => {
      state.tenantStorage = payload;
    })
    .addCase(login.getTenantSettingsSuccess, (state, {payload}) => {
      state.tenantSettings = tenantSettingsMapper(toRecord(payload.response.data));
    })
    .addCase(app.setTimeZone, (state, {payload}) => {
      state.timeZone = payload;
    })
    .addCase(login.reconnectSuccess, (state, {payload}) => {
      state.lastAuthInfoUpdate = payload.lastUpdate || state.lastAuthInfoUpdate;
    })
    .addCase(app.signalRConnectSuccess, state => {
      state.isSignalRConnected = true;
    })
    .addCase(app.signalRDisconnectSuccess, state => {
      state.isSignalRConnected = false;
    })
    .addCase(app.initConnectionMode, (state, {payload}) => {
      state.offlineMode.isOffline = payload.isOfflineMode;
    })
    .addCase(app.setOfflineModeRequest, (state, {payload}) => {
      state.offlineMode = {isOffline: true, isLocked: payload?.isLocked === true};
    })
    .addCase(app.setOnlineModeRequest, state => {
      state.offlineMode.isOffline = false;
    })
    .addCase(app.setLockedOfflineMode, state => {
      state.offlineMode.isLocked = true;
    })
    .addCase(app.setOnlineModeSuccess, state => {
      state.offlineMode.isLocked = false;
    })
    .addCase(app.setSnapshotResolution, (state, {payload}) => {
      state.snapshotResolution = payload;
    })
    .addCase(app.setExternalTrigger, (state, {payload}) => {
      state.externalTrigger = payload;
    })
    .addCase(app.cleanExternalTrigger, state => {
      state.externalTrigger = null;
    })
    .addCase(app.setPushNotificationTopics, (state, {payload}) => {
      state.pushNotificationTopics = payload;
    })
    // The phone may follow both.
    .addCase(joinWork, (state, {payload}) => {
      const {pushNotificationTopics: others} = payload.other.appSettings as AppSettingsState;
      state.pushNotificationTopics = [...new Set([...others, ...state.pushNotificationTopics])];
    })
    .addCase(app.resetPushNotificationTopics, state => {
      state.pushNotificationTopics = [];
    })
    .addCase(app.setIsFrontCamera, (state, {payload}) => {
      state.isFrontCamera = payload;
    })
    .addCase(app.resetAppData, state => {
      state.tenantSubdomain = null;
      state.tenantStorage = null;
      state.tenantStorageList = [];
      state.tenantSettings = {};
      state.lastAuthInfoUpdate = null;
      state.offlineMode = {isOffline: false, isLocked: false};
      state.isFrontCamera = null;
    })
    .addMatcher(combineActions(app.signalRConnectSuccess, app.signalRReconnected), state => {
      state.hubConnectionCount += 1;
    })
    // A start counts as connected, whatever its ping says: the network watcher then reports a lost network.
    .addMatcher(combineActions(app.pingConnectionSuccess, app.pingConnectionFailed), state => {
      state.isConnected ||= state.isInitializingApp;
    })
    .addMatcher(combineActions(login.reconnectCanceled, app.setOnlineModeFailed), state => {
      state.offlineMode.isOffline = true;
    });
});
