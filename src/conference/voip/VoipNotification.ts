import {toWholeNumber} from '@/core/api/outsideValues';
import {notificationTypes} from '@/core/triggers/externalTriggerTypes';
import type {IncomingCall} from '@/platform/calls/types';

/** A call as its push announces it. All values are texts: a press on the call's notice gives them back so. */
export type VoipNotification = {
  /** In small letters: services and phones write it as they like. */
  CallUUID: string;
  ContentId: string;
  ContentName: string;
  ContentThumbnail: string;
  Type: string;
};

/** The ids of the buttons of a call's notice. */
export const VoipNotificationPressAction = {accept: 'accept', reject: 'reject'} as const;

/** The component that rings over a locked Android phone. */
export const INCOMING_CALL_SCREEN = 'VorlanReactIncomingCallAndroid';

/** Null for a push that names no session: its call would lead nowhere. */
export const voipNotificationMapper = (data: Record<string, string>): VoipNotification | null =>
  toWholeNumber(data.ContentId) === null
    ? null
    : {
        CallUUID: (data.CallUUID || crypto.randomUUID()).toLowerCase(),
        ContentId: data.ContentId,
        ContentName: data.ContentName ?? '',
        ContentThumbnail: data.ContentThumbnail ?? '',
        Type: data.Type,
      };

/** How the phone shows it. */
export const toIncomingCall = (notification: VoipNotification): IncomingCall => {
  const {CallUUID, ContentId, ContentName, ContentThumbnail} = notification;
  return {
    callId: CallUUID,
    handle: ContentId,
    shownName: ContentName,
    picture: ContentThumbnail,
    screen: INCOMING_CALL_SCREEN,
    data: notification,
    missed: {
      title: ContentName,
      body: 'Missed call',
      data: {SessionId: ContentId, Type: notificationTypes.missedCall},
    },
  };
};
