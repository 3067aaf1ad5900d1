import type {RequestBuilders} from '@/core/api/apiTypes';
import type {NotificationActionBody} from './records/externalNotification';
import type {DismissedReminder} from './records/notificationData';

export const externalNotificationsRequests = {
  getNotificationsRequest: (batchNumber = 1, batchSize = 20, showAll = false) => ({
    method: 'get',
    url: '/api/approvalRequests/getMobileNotifications',
    params: {batchNumber, batchSize, showAll},
  }),
  getTotalNotificationsCountRequest: () => ({
    method: 'get',
    url: '/api/approvalRequests/mobileNotificationCount',
  }),
  acceptExternalNotificationRequest: (body: NotificationActionBody) => ({
    method: 'put',
    url: '/api/approvalRequests/accept',
    data: body,
  }),
  removeExternalNotificationRequest: (body: NotificationActionBody | DismissedReminder) => ({
    method: 'put',
    url: '/api/approvalRequests/reject',
    data: body,
  }),
  markAsViewedRequest: (notificationId: number) => ({
    method: 'post',
    url: '/api/approvalRequests/markAsViewed',
    data: [{BillingActivityId: 0, ContentSharingId: 0, NotificationId: notificationId}],
  }),
} satisfies RequestBuilders;
