import {createSelector} from '@reduxjs/toolkit';
import {ExternalNotifActionType, ExternalNotificationType} from '@/core/records/notificationCodes';
import type {RootState} from '@/core/store/rootReducer';
import type {ExternalNotification} from './externalNotification';

/** What a user can narrow the feed to, in the order in which the filter shows it. */
export const FilteringNotificationsTypes = {
  Invites: 'Invites',
  SessionApproval: 'Session approval',
  ChangeOwner: 'Change owner',
  ShareContent: 'Share sessions',
  AlertHost: 'Alert host',
  Reminders: 'Reminders',
  Calendar: 'Calendar events',
  ChatMessages: 'Chat messages',
  ReviewStatus: 'Review status',
  ApprovedRejectedFormAnswers: 'Form answers',
} as const;

export type NotificationFilter =
  (typeof FilteringNotificationsTypes)[keyof typeof FilteringNotificationsTypes];

export const allNotificationFilters: readonly NotificationFilter[] = Object.values(
  FilteringNotificationsTypes,
);

/** What the user wants to see of the feed. */
export const notificationsFiltersSelector = createSelector(
  ({externalNotifications}: RootState) => externalNotifications.hiddenNotifications,
  hidden => allNotificationFilters.filter(one => !hidden.includes(one)),
);

/** No filter hides it. */
const UNKNOWN_NOTIFICATION = 'Unknown notification';

type Named = Pick<ExternalNotification, 'type' | 'notificationType' | 'contentSharingId'>;

const names = FilteringNotificationsTypes;

const namesByAction: Partial<Record<number, NotificationFilter>> = {
  [ExternalNotifActionType.ChatMessage]: names.ChatMessages,
  [ExternalNotifActionType.AnswerApproved]: names.ApprovedRejectedFormAnswers,
  [ExternalNotifActionType.AnswerRejected]: names.ApprovedRejectedFormAnswers,
};

const namesByType: Partial<
  Record<number, (notification: Named) => NotificationFilter | undefined>
> = {
  [ExternalNotificationType.Invitation]: () => names.Invites,
  [ExternalNotificationType.AdminApproval]: () => names.SessionApproval,
  [ExternalNotificationType.ChangeOwner]: () => names.ChangeOwner,
  [ExternalNotificationType.ShareContent]: ({contentSharingId}) =>
    contentSharingId ? names.ShareContent : names.ReviewStatus,
  [ExternalNotificationType.Notification]: ({notificationType}) => namesByAction[notificationType],
  [ExternalNotificationType.Reminder]: () => names.Reminders,
  [ExternalNotificationType.Calendar]: () => names.Calendar,
};

/** The filter to which a notification belongs. */
export const getNotificationName = (notification: Named) =>
  namesByType[notification.type]?.(notification) ?? UNKNOWN_NOTIFICATION;

export const filterNotifications = <Entry extends Named>(
  notifications: Entry[],
  filters: readonly NotificationFilter[],
): Entry[] => {
  const passing = new Set<string>([...filters, UNKNOWN_NOTIFICATION]);
  return notifications.filter(notification => passing.has(getNotificationName(notification)));
};
