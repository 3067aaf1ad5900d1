import type {RequestBuilders} from '@/core/api/apiTypes';

export const externalNotificationsRequests = {
  getTotalNotificationsCountRequest: () => ({
    method: 'get',
    url: '/api/approvalRequests/mobileNotificationCount',
  }),
} satisfies RequestBuilders;
