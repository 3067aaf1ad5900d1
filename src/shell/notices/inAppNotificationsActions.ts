import {createAction} from '@reduxjs/toolkit';
import type {InAppNotification} from './inAppNotification';

// Features put `addNotification`; these carry out what follows from it.
export const addRegularNotification = createAction<InAppNotification>('ADD_REGULAR_NOTIFICATION');
export const seeRegularNotification = createAction<{id: string; seenAt: number}>(
  'SEE_REGULAR_NOTIFICATION',
);
export const removeRegularNotification = createAction<string>('REMOVE_REGULAR_NOTIFICATION');
export const addPrimaryNotification = createAction<InAppNotification>('ADD_PRIMARY_NOTIFICATION');
