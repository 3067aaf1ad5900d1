import type {RootState} from '@/core/store/rootReducer';

/** How many notifications wait for the user. */
export const totalExternalNotificationsCountSelector = (state: RootState) =>
  state.externalNotifications.notificationsCount;

export const notificationNewsCountSelector = (state: RootState) =>
  state.externalNotifications.newsCount;

export const removedNotificationsSelector = (state: RootState) =>
  state.externalNotifications.removed;

/** The user has sent it away, and the service hasn't answered yet. */
export const isNotificationLeavingSelector = (notificationId: number) => (state: RootState) =>
  state.externalNotifications.leaving.includes(notificationId);
