import {createAction} from '@reduxjs/toolkit';
import type {DefaultJitsiConfig} from '@/core/records/call';
import type {ExternalTrigger} from '@/core/records/externalTrigger';
import type {SnapshotResolution} from '@/core/records/snapshotResolution';
import type {ServerTenantStorage, TenantStorage} from '@/core/records/tenantStorage';
import {createRequestActions} from './createRequestActions';

// Start and end of a run
export const initApp = createAction('[APP]INIT_APP');
export const initAppSuccess = createAction('[APP]INIT_APP_SUCCESS');
export const resetAppInited = createAction('[APP]RESET_APP_INITED');
/** An unexpected failure; it becomes a crash report. */
export const appError = createAction<{name: string; message: string}>('[APP]APP_ERROR');
export const initAppData = createAction('[APP]INIT_APP_DATA');
/** The user's data are dropped: most slices return to their initial values. */
export const resetAppData = createAction('[APP]RESET_APP_DATA');
export const setDefaultAppTheme = createAction('[APP]SET_DEFAULT_APP_THEME');
export const setTenantSubdomain = createAction<string>('[AUTH]SET_TENANT_SUBDOMAIN');
/** Hours by which UTC is ahead of local time: -2 at UTC+2. */
export const setTimeZone = createAction<number>('[AUTH]SET_TIME_ZONE');

// Network and offline mode
export const disconnect = createAction('[APP]DISCONNECT');
export const reconnect = createAction('[APP]RECONNECT');
/** An iPhone goes from Wi-Fi to mobile data, or back, without a gap. */
export const changeNetwork = createAction('[APP]CHANGE_NETWORK');
export const initConnectionMode = createAction<{isOfflineMode: boolean}>(
  '[APP]INIT_CONNECTION_MODE',
);
export const setOfflineModeRequest = createAction<{isLocked: boolean} | undefined>(
  '[APP]SET_OFFLINE_MODE_RQST',
);
export const setOfflineModeSuccess = createAction<{isLocked: boolean} | undefined>(
  '[APP]SET_OFFLINE_MODE_SUCCESS',
);
export const setOnlineModeRequest = createAction('[APP]SET_ONLINE_MODE_RQST');
export const setOnlineModeSuccess = createAction('[APP]SET_ONLINE_MODE_SUCCESS');
export const setOnlineModeFailed = createAction('[APP]SET_ONLINE_MODE_FAILED');
export const setLockedOfflineMode = createAction('[APP]SET_LOCKED_OFFLINE_MODE');
export const {
  request: pingConnectionRequest,
  success: pingConnectionSuccess,
  failed: pingConnectionFailed,
} = createRequestActions('PING_CONNECTION');

// Live connection to the service
export const signalRConnectRequest = createAction('[SIGNALR]CONNECT_RQST');
export const signalRConnectSuccess = createAction('[SIGNALR]CONNECT_SUCCESS');
export const signalRConnectFailed = createAction<{error: Error}>('[SIGNALR]CONNECT_FAILED');
export const signalRReconnecting = createAction('[SIGNALR]RECONNECTING');
export const signalRReconnected = createAction('[SIGNALR]RECONNECTED');
export const signalRDisconnectRequest = createAction('[SIGNALR]DISCONNECT_RQST');
export const signalRDisconnectSuccess = createAction('[SIGNALR]DISCONNECT_SUCCESS');

// Pushes and links
export const setExternalTrigger = createAction<ExternalTrigger | null>('SET_EXTERNAL_TRIGGER');
export const cleanExternalTrigger = createAction('CLEAN_EXTERNAL_TRIGGER');
export const callExternalTriggerHandler = createAction<ExternalTrigger>(
  'CALL_EXTERNAL_TRIGGER_HANDLER',
);
export const openPushNotification = createAction<ExternalTrigger>('[APP]OPEN_PUSH_NOTIFICATION');
export const setPushNotificationTopics = createAction<string[]>(
  '[APP]SET_PUSH_NOTIFICATION_TOPICS',
);
export const resetPushNotificationTopics = createAction('[APP]RESET_PUSH_NOTIFICATION_TOPICS');

// Choices of this phone
export const setSnapshotResolution = createAction<SnapshotResolution>('SET_SNAPSHOT_RESOLUTION');
export const {
  request: getTenantStorageListRequest,
  success: getTenantStorageListSuccess,
  failed: getTenantStorageListFailed,
} = createRequestActions<undefined, ServerTenantStorage[]>('GET_TENANT_STORAGE_LIST');
export const setTenantStorage = createAction<TenantStorage>('[APP]SET_TENANT_STORAGE');
export const setIsFrontCamera = createAction<boolean>('[APP]SET_IS_FRONT_CAMERA');

// Configuration of this run
export const identifyAppRequest = createAction('[APP]IDENTIFY_APP_RQST');
export const identifyAppSuccess = createAction('[APP]IDENTIFY_APP_SUCCESS');
export const appConfigUpdated = createAction('[APP]APP_CONFIG_UPDATED');
/** How calls reach the video bridge, until a session names a bridge of its own. */
export const setDefaultJitsiConfig = createAction<{config: DefaultJitsiConfig}>(
  '[APP]SET_DEFAULT_JITSI_CONFIG',
);
