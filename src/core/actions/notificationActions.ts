import {createAction} from '@reduxjs/toolkit';
import {createRenewedReadActions, createRequestActions} from './createRequestActions';

export const {
  request: getTotalNotificationsCountRequest,
  success: getTotalNotificationsCountSuccess,
} = createRenewedReadActions<undefined, number>('GET_TOTAL_NOTIFICATIONS_COUNT');

/** The answer names the session that the invitation leads to. */
export const {request: acceptInviteRequest, success: acceptInviteSuccess} = createRequestActions<
  {inviteId: number},
  {ContentId: number; ContentDescription: string}
>('ACCEPT_INVITE');

/** Where a question lies: in a session, one of its forms, and the tabs that lead to it. */
export type ReminderRecord = {
  ContentId: number;
  ContentFormId: number | null;
  ControlId: number | null;
  /** Tab ids, separated by commas. */
  SelectedTabs?: string;
};

/** Opens the question that a reminder is about. A push's other fields travel along. */
export const acceptReminder = createAction<ReminderRecord & Record<string, unknown>>(
  'ACCEPT_REMINDER',
);
