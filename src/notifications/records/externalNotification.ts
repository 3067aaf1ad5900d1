import type {ContentStatus} from '@/sessions/state/sessionListRecords';

/** A notification as the service sends it. */
export type ServerNotification = {
  Accepted: boolean;
  BillingActivityId: number | null;
  ContentFormId: number | null;
  ContentId: number | null;
  ContentSharingId: number | null;
  ContentStatus: ContentStatus | null;
  Description: string | null;
  Ignored: boolean;
  InvitationId: number | null;
  NotificationData: string | null;
  NotificationId: number;
  NotificationType: number;
  Type: number;
  UpdatedOn: string;
};

/** Something that the service has to tell the user: an entry of the feed. */
export type ExternalNotification = {
  accepted: boolean;
  billingActivityId: number | null;
  /** The form that a reminder is about. */
  contentFormId: number | null;
  contentId: number | null;
  /** Set when somebody has shared a session: without it the notice tells of a review. */
  contentSharingId: number | null;
  /** Of the session that waits for an administrator. */
  contentStatus: ContentStatus | null;
  /** What the user reads. */
  description: string | null;
  ignored: boolean;
  invitationId: number | null;
  /** JSON, which a row reads when it is pressed. */
  notificationData: string | null;
  notificationId: number;
  /** A code of `ExternalNotifActionType`. */
  notificationType: number;
  /** A code of `ExternalNotificationType`. */
  type: number;
  updatedOn: string;
  /** The heading above it, when it is the first one of its day. */
  day: string | null;
};

export const notificationsMapper = (notifications: ServerNotification[]): ExternalNotification[] =>
  notifications.map(notification => ({
    accepted: notification.Accepted,
    billingActivityId: notification.BillingActivityId,
    contentFormId: notification.ContentFormId,
    contentId: notification.ContentId,
    contentSharingId: notification.ContentSharingId,
    contentStatus: notification.ContentStatus,
    description: notification.Description,
    ignored: notification.Ignored,
    invitationId: notification.InvitationId,
    notificationData: notification.NotificationData,
    notificationId: notification.NotificationId,
    notificationType: notification.NotificationType,
    type: notification.Type,
    updatedOn: notification.UpdatedOn,
    day: null,
  }));

/** How the service is told which notification was accepted or rejected. */
export type NotificationActionBody = {
  BillingActivityId: 0;
  ContentSharingId: 0;
  InvitationId: 0;
  NotificationId: number;
  NotificationType: number;
};

export const serverExternalNotificationMapper = ({
  notificationId,
  notificationType,
}: Pick<ExternalNotification, 'notificationId' | 'notificationType'>): NotificationActionBody => ({
  BillingActivityId: 0,
  ContentSharingId: 0,
  InvitationId: 0,
  NotificationId: notificationId,
  NotificationType: notificationType,
});
