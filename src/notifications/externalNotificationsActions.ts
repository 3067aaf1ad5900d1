import {createAction, type UnknownAction} from '@reduxjs/toolkit';
import {createRequestActions} from '@/core/actions/createRequestActions';
import type {ExternalNotification, NotificationActionBody} from './records/externalNotification';
import type {
  AnswerNotificationData,
  ChatNotificationData,
  DismissedReminder,
} from './records/notificationData';
import type {NotificationFilter} from './records/notificationNames';

/** Both feeds show what the user chose on either. */
export const setNotificationsFilters = createAction<NotificationFilter[]>(
  '[NOTIFICATIONS]SET_NOTIFICATIONS_FILTERS',
);

/** Something is new in the feed, or may be after a time without a connection. */
export const notificationsChanged = createAction('[NOTIFICATIONS]CHANGED');
/** An open feed loads anew. */
export const reloadNotifications = createAction('[NOTIFICATIONS]RELOAD');

export const {
  request: acceptExternalNotificationRequest,
  success: acceptExternalNotificationSuccess,
} = createRequestActions<NotificationActionBody>('ACCEPT_EXTERNAL_NOTIFICATION');

export const {
  request: removeExternalNotificationRequest,
  success: removeExternalNotificationSuccess,
} = createRequestActions<NotificationActionBody | DismissedReminder>(
  'REMOVE_EXTERNAL_NOTIFICATION',
);

export const {request: markAsViewedRequest, success: markAsViewedSuccess} =
  createRequestActions<number>('MARK_AS_VIEWED');

export const {request: ignoreInviteRequest, success: ignoreInviteSuccess} = createRequestActions<{
  inviteId: number;
}>('IGNORE_INVITE');

/** Loads the part of the feed anew in which the notification stood. */
export type RemoveFromFeed = (
  findEntity: (notification: ExternalNotification) => boolean,
) => Promise<void>;

/** Takes a notification out of the feed once the service has agreed. */
export const removeExternalNotification = createAction<{
  notificationId: number;
  /** How the service is told that the user is done with it. */
  request: ReturnType<
    | typeof acceptExternalNotificationRequest
    | typeof removeExternalNotificationRequest
    | typeof markAsViewedRequest
    | typeof ignoreInviteRequest
  >;
  onRemove: RemoveFromFeed;
  /** The user has asked for what the notification is about, not for its removal. */
  isSilent?: boolean;
}>('REMOVE_EXTERNAL_NOTIFICATION');
/** Leads into a session. The notification stays until that is open: its way there may fail. */
export const followNotification = createAction<{
  contentId: number;
  leadOn: UnknownAction;
  removal: ReturnType<typeof removeExternalNotification>;
}>('[NOTIFICATIONS]FOLLOW');
/** How `removeExternalNotification` has ended. */
export const removalEnded = createAction<{notificationId: number; isRemoved: boolean}>(
  '[NOTIFICATIONS]REMOVAL_ENDED',
);

export const openApprovedOrRejectedAnswer = createAction<AnswerNotificationData>(
  'OPEN_APPROVED_OR_REJECTED_ANSWER',
);
export const openChat = createAction<ChatNotificationData>('OPEN_CHAT');
export const openAlertHostNotification = createAction<{sessionId: number}>('OPEN_ALERT_HOST');
