export const CONNECTION_RESTORED_ALERT_NAME = 'Connection Restored';
export const STAY_OFFLINE_OR_SYNC_MESSAGE =
  'Internet connection is restored. To return to Online Mode data sync is required';
export const OFFLINE_MODE_RECONNECTING_MESSAGE = 'Reconnecting...';
export const ONLINE_MODE_MESSAGE = 'Reconnected';
export const OFFLINE_MODE_MESSAGE = 'Disconnected';
export const SERVICE_TROUBLE_MESSAGE =
  'The service has a problem. You can go on working offline, the app will try again.';
