import type {RootState} from '@/core/store/rootReducer';

/** How many notifications wait for the user. */
export const totalExternalNotificationsCountSelector = (state: RootState) =>
  state.externalNotifications.notificationsCount;

/** What the user wants to see of the feed. */
export const notificationsFiltersSelector = (state: RootState) =>
  state.externalNotifications.notificationsFilters;

export const notificationNewsCountSelector = (state: RootState) =>
  state.externalNotifications.newsCount;
