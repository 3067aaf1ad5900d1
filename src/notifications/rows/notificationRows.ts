import type {UnknownAction} from '@reduxjs/toolkit';
import {acceptReminder} from '@/core/actions/notificationActions';
import {acceptSession} from '@/core/actions/sessionActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {ExternalNotifActionType, ExternalNotificationType} from '@/core/records/notificationCodes';
import type {TenantSettings} from '@/core/records/tenantSettings';
import type {Target} from '@/session/destinations/destinationTypes';
import {navigateToTrainingMaterial} from '@/session/destinations/navigateToTrainingMaterial';
import {ContentStatus} from '@/sessions/state/sessionListRecords';
import type {CommunityGlyph} from '@/ui/components/display/Icon';
import {
  acceptExternalNotificationRequest,
  followNotification,
  ignoreInviteRequest,
  markAsViewedRequest,
  openAlertHostNotification,
  openApprovedOrRejectedAnswer,
  openChat,
  type RemoveFromFeed,
  removeExternalNotification,
  removeExternalNotificationRequest,
} from '../externalNotificationsActions';
import {
  type ExternalNotification,
  serverExternalNotificationMapper,
} from '../records/externalNotification';
import {
  type AnswerNotificationData,
  type ChatNotificationData,
  readNotificationData,
  readTarget,
} from '../records/notificationData';

type Removal = Parameters<typeof removeExternalNotification>[0];

/** What a press puts. Null: the notification doesn't say where it leads. */
export type NotificationAction = (onRemove: RemoveFromFeed) => UnknownAction[] | null;

export type NotificationRow = {
  iconName: string;
  /** Over the icon's corner: how it ended. */
  subIconName?: string;
  /** Without it the row only informs. */
  press?: NotificationAction;
  menu?: {title: string; iconName: CommunityGlyph; action: NotificationAction}[];
};

type RowKind = {
  /** The tenant's switch without which the row isn't drawn. */
  setting?: keyof TenantSettings;
  toRow: (notification: ExternalNotification) => NotificationRow;
};

const remove = (
  {notificationId}: ExternalNotification,
  onRemove: RemoveFromFeed,
  request: Removal['request'],
  isSilent?: boolean,
) => removeExternalNotification({notificationId, request, onRemove, isSilent});

/** Leads on, and takes the notification away once it has done its work. */
const open =
  (
    notification: ExternalNotification,
    leadOn: (target: Target) => UnknownAction,
  ): NotificationAction =>
  onRemove => {
    const target = readTarget(notification);
    const request = markAsViewedRequest(notification.notificationId);
    const removal = remove(notification, onRemove, request, true);
    return target && [followNotification({contentId: target.id, leadOn: leadOn(target), removal})];
  };

const clear = (notification: ExternalNotification) => ({
  title: 'Clear',
  iconName: 'close-circle-outline' as const,
  action: (onRemove: RemoveFromFeed) => [
    remove(notification, onRemove, markAsViewedRequest(notification.notificationId)),
  ],
});

const chat: RowKind = {
  setting: 'isChatEnabled',
  toRow: notification => ({
    iconName: 'chat',
    press: open(notification, ({payload}) => openChat(payload as ChatNotificationData)),
    menu: [clear(notification)],
  }),
};

const answer: RowKind = {
  toRow: notification => ({
    iconName:
      notification.notificationType === ExternalNotifActionType.AnswerApproved
        ? 'check-circle'
        : 'close-circle',
    press: open(notification, ({payload}) =>
      openApprovedOrRejectedAnswer(payload as AnswerNotificationData),
    ),
    menu: [clear(notification)],
  }),
};

const trainingMaterial: RowKind = {
  toRow: notification => ({
    iconName:
      notification.type === ExternalNotificationType.Reminder ? 'alarm' : 'alert-circle-outline',
    press: open(notification, navigateToTrainingMaterial),
    menu: [clear(notification)],
  }),
};

const alertHost: RowKind = {
  setting: 'isAlertOwnerAvailable',
  toRow: notification => {
    const body = serverExternalNotificationMapper(notification);
    const accept: NotificationAction = onRemove => {
      const sessionId = toWholeNumber(notification.contentId);
      return sessionId === null
        ? null
        : [
            followNotification({
              contentId: sessionId,
              leadOn: openAlertHostNotification({sessionId}),
              removal: remove(
                notification,
                onRemove,
                acceptExternalNotificationRequest(body),
                true,
              ),
            }),
          ];
    };
    return {
      iconName: 'alert-circle',
      press: accept,
      menu: [
        {title: 'Accept', iconName: 'checkbox-marked-circle-outline', action: accept},
        {
          title: 'Decline',
          iconName: 'delete-outline',
          action: onRemove => [
            remove(notification, onRemove, removeExternalNotificationRequest(body)),
          ],
        },
      ],
    };
  },
};

const invitation: RowKind = {
  toRow: notification => {
    const {invitationId: inviteId} = notification;
    if (!inviteId) {
      return {iconName: 'email'};
    }
    const accept = () => [acceptSession({inviteId})];
    return {
      iconName: 'email',
      press: accept,
      menu: [
        {title: 'Accept', iconName: 'checkbox-marked-circle-outline', action: accept},
        {
          title: 'Decline',
          iconName: 'close-circle-outline',
          action: onRemove => [remove(notification, onRemove, ignoreInviteRequest({inviteId}))],
        },
      ],
    };
  },
};

const formReminder: RowKind = {
  setting: 'isRemindersEnabled',
  toRow: notification => {
    if (notification.notificationType !== ExternalNotifActionType.ReminderNotification) {
      return {iconName: 'alarm'};
    }
    const body = serverExternalNotificationMapper(notification);
    return {
      iconName: 'alarm',
      press: () => {
        const data = readNotificationData(notification);
        const contentId = toWholeNumber(notification.contentId);
        if (!data || !contentId) {
          return null;
        }
        const reminder = acceptReminder({
          ContentFormId: notification.contentFormId,
          ContentId: contentId,
          ControlId: toWholeNumber(data.ControlId),
          SelectedTabs: data.SelectedTabs as string | undefined,
          NotificationId: body.NotificationId,
          NotificationType: body.NotificationType,
        });
        // It stays in the feed until its question is open.
        return [markAsViewedRequest(notification.notificationId), reminder];
      },
      menu: [
        {
          title: 'Clear',
          iconName: 'delete-outline',
          action: onRemove => [
            remove(notification, onRemove, removeExternalNotificationRequest(body)),
          ],
        },
      ],
    };
  },
};

const calendar: RowKind = {
  setting: 'isCalendarEnabled',
  toRow: ({accepted, ignored}) => ({
    iconName: 'calendar-blank',
    subIconName: accepted ? 'check-circle' : ignored ? 'close-circle' : undefined,
  }),
};

const adminApproval: RowKind = {
  toRow: ({contentStatus}) => ({
    iconName: 'account-supervisor',
    subIconName:
      contentStatus === ContentStatus.Created
        ? 'check-circle'
        : contentStatus === ContentStatus.Rejected
          ? 'close-circle'
          : undefined,
  }),
};

const rowsByAction: Partial<Record<number, RowKind>> = {
  [ExternalNotifActionType.ChatMessage]: chat,
  [ExternalNotifActionType.AnswerApproved]: answer,
  [ExternalNotifActionType.AnswerRejected]: answer,
  [ExternalNotifActionType.AlertOwner]: alertHost,
  [ExternalNotifActionType.TrainingMaterialRemider]: trainingMaterial,
  [ExternalNotifActionType.TrainingMaterialAssigned]: trainingMaterial,
};

const rowsByType: Partial<Record<number, RowKind>> = {
  [ExternalNotificationType.Invitation]: invitation,
  [ExternalNotificationType.AdminApproval]: adminApproval,
  [ExternalNotificationType.ChangeOwner]: {toRow: () => ({iconName: 'account-switch'})},
  [ExternalNotificationType.ShareContent]: {toRow: () => ({iconName: 'share-variant'})},
  [ExternalNotificationType.Reminder]: formReminder,
  [ExternalNotificationType.Calendar]: calendar,
};

const unknown: RowKind = {toRow: () => ({iconName: 'alert-circle-outline'})};

/** What has happened tells more than the kind: a reminder can also be one of a training material. */
const getRowKind = ({notificationType, type}: ExternalNotification) =>
  rowsByAction[notificationType] ?? rowsByType[type] ?? unknown;

export const getNotificationRow = (notification: ExternalNotification) =>
  getRowKind(notification).toRow(notification);

/** Notifications of a feature that the tenant has switched off don't show. */
export const isRowShown = (
  notification: ExternalNotification,
  tenantSettings: Partial<TenantSettings>,
) => {
  const {setting} = getRowKind(notification);
  return !setting || Boolean(tenantSettings[setting]);
};
