import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getTotalNotificationsCountSuccess} from '@/core/actions/notificationActions';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';
import {
  reloadNotifications,
  removalEnded,
  removeExternalNotification,
  setNotificationsFilters,
} from './externalNotificationsActions';
import {allNotificationFilters, type NotificationFilter} from './records/notificationNames';

export type ExternalNotificationsState = {
  /** What the user doesn't want to see of the feed: a kind that comes with an update shows. */
  hiddenNotifications: NotificationFilter[];
  /** How many notifications wait for the user. */
  notificationsCount: number;
  /** Grows with each piece of news: an open feed then loads anew. */
  newsCount: number;
  /** Ids of those that the user has just sent away: until the service has agreed, they wait. */
  leaving: number[];
  /** Ids of those that have gone, for a feed that wasn't in sight. */
  removed: number[];
};

const initialState: ExternalNotificationsState = {
  hiddenNotifications: [],
  notificationsCount: 0,
  newsCount: 0,
  leaving: [],
  removed: [],
};

const reducer = createReducer(initialState, builder => {
  builder
    .addCase(setNotificationsFilters, (state, {payload}) => {
      state.hiddenNotifications = allNotificationFilters.filter(one => !payload.includes(one));
    })
    .addCase(getTotalNotificationsCountSuccess, (state, {payload}) => {
      state.notificationsCount = payload.response.data;
    })
    .addCase(removeExternalNotification, (state, {payload}) => {
      state.leaving.push(payload.notificationId);
    })
    .addCase(removalEnded, (state, {payload: {notificationId, isRemoved}}) => {
      state.leaving = state.leaving.filter(id => id !== notificationId);
      if (isRemoved) {
        state.removed.push(notificationId);
      }
    })
    .addCase(reloadNotifications, state => {
      state.newsCount += 1;
    })
    .addCase(resetAppData, () => initialState);
});

export const externalNotifications = forgetAtRestart(['leaving', 'removed'], reducer);
