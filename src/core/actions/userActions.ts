import {createAction} from '@reduxjs/toolkit';
import type {DEVICE_TYPE} from '@/core/hub/participantDevice';
import type {ContentUser} from '@/core/records/contentUser';

// The open session's users, as others change them
export const addContentUser = createAction<ContentUser | undefined>('ADD_CONTENT_USER');
export const removeContentUserSignalr = createAction<{userId: number}>(
  '[USERS][SIGNALR]REMOVE_CONTENT_USER_SIGNALR',
);
export const changeContentUserSessionRoleSignalr = createAction<{
  contentId: number;
  userId: number;
  role: number;
}>('[USERS][SIGNALR]CHANGE_CONTENT_USER_ROLE_SIGNALR');
/** A participant takes part in the call from a phone. */
export const setMobileUser = createAction<{
  userId: number;
  deviceType: DEVICE_TYPE;
  value: boolean;
}>('SET_MOBILE_USER');
