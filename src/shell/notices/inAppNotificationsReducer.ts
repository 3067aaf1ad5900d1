import {createReducer} from '@reduxjs/toolkit';

export type InAppNotificationsState = Record<string, unknown>;

const initialState: InAppNotificationsState = {};

export const inAppNotificationsReducer = createReducer(initialState, () => {});
