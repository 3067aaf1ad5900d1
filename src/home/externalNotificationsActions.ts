import {createRequestActions} from '@/core/actions/createRequestActions';

export const {
  request: getTotalNotificationsCountRequest,
  success: getTotalNotificationsCountSuccess,
  failed: getTotalNotificationsCountFailed,
} = createRequestActions<undefined, number>('GET_TOTAL_NOTIFICATIONS_COUNT');
