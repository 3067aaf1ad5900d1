import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getTotalNotificationsCountSuccess} from '@/core/actions/notificationActions';

export type ExternalNotificationsState = {
  /** How many notifications wait for the user. */
  notificationsCount: number;
};

const initialState: ExternalNotificationsState = {notificationsCount: 0};

export const externalNotifications = createReducer(initialState, builder => {
  builder
    .addCase(getTotalNotificationsCountSuccess, (state, {payload}) => {
      state.notificationsCount = payload.response.data;
    })
    .addCase(resetAppData, () => initialState);
});
