/*
 * Lists and counts the caller's waiting notifications in the current tenant and marks them as
 * done. Every call starts from `waitingFor`, so count, list and lookups agree on what is waiting.
 * Changes are made on the notification object itself.
 */
import {happened, type Notification, waitingNotifications} from '../../../world/notifications';
import type {Area, TenantCall} from '../../calls';
import {notFound} from '../../refusal';

/**
 * Optional fields are sent as null or false instead of being left out, and `data` travels as JSON
 * text inside the record.
 */
const notificationRecord = (notification: Notification) => ({
  Accepted: notification.isAccepted ?? false,
  BillingActivityId: 0,
  ContentFormId: notification.contentFormId ?? null,
  ContentId: notification.contentId ?? null,
  ContentSharingId: notification.contentSharingId ?? null,
  ContentStatus: notification.contentStatus ?? null,
  Description: notification.description,
  Ignored: notification.isIgnored ?? false,
  InvitationId: notification.invitationId ?? null,
  NotificationData: notification.data ? JSON.stringify(notification.data) : null,
  NotificationId: notification.id,
  NotificationType: notification.notificationType,
  Type: notification.type,
  UpdatedOn: notification.updatedOn,
});

const waitingFor = ({world, account, tenant}: TenantCall) =>
  waitingNotifications(world, account.id, tenant.id);

/**
 * Searches only what waits for the caller, so any other id is answered as not found. An id sent as
 * text, such as "12", matches too.
 */
const findNotification = (call: TenantCall, notificationId: unknown) => {
  const notification = waitingFor(call).find(({id}) => id === Number(notificationId));
  if (!notification) {
    throw notFound('The notification');
  }
  return notification;
};

/**
 * Accepting and rejecting both end here, and all it changes is `isDone`.
 */
const finish = (call: TenantCall) => {
  findNotification(call, call.body.NotificationId).isDone = true;
};

export const notificationCalls: Area = ({tenant}) => {
  tenant.get('/api/approvalRequests/mobileNotificationCount', call => waitingFor(call).length);

  tenant.get('/api/approvalRequests/getMobileNotifications', call => {
    const {batchNumber = 1, batchSize = 20} = call.query;
    // Batches count from 1: batch 2 of size 20 starts at 20 and holds the entries 20 to 39.
    const start = (Number(batchNumber) - 1) * Number(batchSize);
    return waitingFor(call)
      .slice(start, start + Number(batchSize))
      .map(notificationRecord);
  });

  tenant.put('/api/approvalRequests/accept', finish);
  tenant.put('/api/approvalRequests/reject', finish);

  tenant.post('/api/approvalRequests/markAsViewed', call => {
    for (const {NotificationId} of call.body) {
      const notification = findNotification(call, NotificationId);
      // A reminder is there until its question was opened.
      notification.isDone = notification.notificationType !== happened.reminder;
    }
  });
};
