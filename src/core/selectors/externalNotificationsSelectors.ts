import type {RootState} from '@/core/store/rootReducer';

/** How many notifications wait for the user. */
export const totalExternalNotificationsCountSelector = (state: RootState) =>
  state.externalNotifications.notificationsCount;
