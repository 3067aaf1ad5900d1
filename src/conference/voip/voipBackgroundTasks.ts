import {log} from '@/core/logging/log';
import {notificationTypes} from '@/core/triggers/externalTriggerTypes';
import type {BackgroundTasks} from '@/platform/backgroundTasks/types';
import {voipNotificationMapper} from './VoipNotification';
import {voipNotificationsService} from './voipNotificationsService';

// These also run while the app has neither screens nor a store.

/** Rings for an incoming call, or stops ringing for one that was withdrawn. */
export const handleVoipNotificationTask: BackgroundTasks['onMessage'] = async ({data}) => {
  const {Type, CallUUID = '', ContentId = ''} = data;
  log(`[VOIP_NOTIFICATIONS] ${Type}, call ${CallUUID}, session ${ContentId}`);
  if (Type === notificationTypes.cancelIncomingCall) {
    voipNotificationsService.dismissVoipNotification(CallUUID.toLowerCase());
  }
  const notification = Type === notificationTypes.incomingVoipCall && voipNotificationMapper(data);
  if (notification) {
    await voipNotificationsService.showVoipNotification(notification);
  }
};

export const invokePressActionForVoipNotificationTask: BackgroundTasks['onNoticeAction'] = async ({
  action,
  data,
}) => {
  log(`[VOIP_NOTIFICATIONS] pressed ${action}, call ${data.CallUUID}`);
  voipNotificationsService.invokePressAction(data, action);
};
