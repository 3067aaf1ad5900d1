import {createReducer} from '@reduxjs/toolkit';
import {combineActions} from '@/core/actions/combineActions';
import {logout} from '@/core/actions/loginActions';
import {removePrimaryNotification} from '@/core/actions/noticeActions';
import type {InAppNotification} from './inAppNotification';
import {
  addPrimaryNotification,
  addRegularNotification,
  removeRegularNotification,
  seeRegularNotification,
} from './inAppNotificationsActions';

export type InAppNotificationsState = {
  /** Covers the screen until it is removed. */
  primaryNotification: InAppNotification | null;
  /** Oldest first. */
  regularNotificationsList: InAppNotification[];
};

const LONGEST_LIST = 3;

const initialState: InAppNotificationsState = {
  primaryNotification: null,
  regularNotificationsList: [],
};

export const inAppNotificationsReducer = createReducer(initialState, builder => {
  builder
    .addCase(addPrimaryNotification, (state, {payload}) => {
      state.primaryNotification = payload;
      // What it covers has its full time again when it has gone.
      for (const notification of state.regularNotificationsList) {
        notification.seenAt = undefined;
      }
    })
    .addCase(addRegularNotification, (state, {payload}) => {
      state.regularNotificationsList = [...state.regularNotificationsList, payload].slice(
        -LONGEST_LIST,
      );
    })
    .addCase(seeRegularNotification, (state, {payload: {id, seenAt}}) => {
      state.regularNotificationsList = state.regularNotificationsList.map(one =>
        one.id === id ? {...one, seenAt, sound: false} : one,
      );
    })
    .addCase(removeRegularNotification, (state, {payload}) => {
      state.regularNotificationsList = state.regularNotificationsList.filter(
        ({id}) => id !== payload,
      );
    })
    // What a user waited for must not cover the sign-in.
    .addMatcher(combineActions(removePrimaryNotification, logout), state => {
      state.primaryNotification = null;
    });
});
