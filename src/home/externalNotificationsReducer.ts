import {createReducer} from '@reduxjs/toolkit';

export type ExternalNotificationsState = {notificationsCount: number};

const initialState: ExternalNotificationsState = {notificationsCount: 0};

export const externalNotifications = createReducer(initialState, () => {});
