import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getTotalNotificationsCountSuccess} from '@/core/actions/notificationActions';
import {reloadNotifications, setNotificationsFilters} from './externalNotificationsActions';
import {allNotificationFilters, type NotificationFilter} from './records/notificationNames';

export type ExternalNotificationsState = {
  /** What the user wants to see of the feed. */
  notificationsFilters: readonly NotificationFilter[];
  /** How many notifications wait for the user. */
  notificationsCount: number;
  /** Grows with each piece of news: an open feed then loads anew. */
  newsCount: number;
};

const initialState: ExternalNotificationsState = {
  notificationsFilters: allNotificationFilters,
  notificationsCount: 0,
  newsCount: 0,
};

export const externalNotifications = createReducer(initialState, builder => {
  builder
    .addCase(setNotificationsFilters, (state, {payload}) => {
      state.notificationsFilters = payload;
    })
    .addCase(getTotalNotificationsCountSuccess, (state, {payload}) => {
      state.notificationsCount = payload.response.data;
    })
    .addCase(reloadNotifications, state => {
      state.newsCount += 1;
    })
    .addCase(resetAppData, () => initialState);
});
