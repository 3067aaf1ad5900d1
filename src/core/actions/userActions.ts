import {createAction} from '@reduxjs/toolkit';
import type {DEVICE_TYPE} from '@/core/hub/participantDevice';
import type {SessionUserRole} from '@/core/permissions/roles';
import type {ContentUser} from '@/core/records/contentUser';
import {createRequestActions} from './createRequestActions';

type UserOfSession = {contentId: number; userId: number};

// What the user changes about the others
export const {
  request: removeContentUserRequest,
  success: removeContentUserSuccess,
  failed: removeContentUserFailed,
} = createRequestActions<UserOfSession>('REMOVE_CONTENT_USER');
export const {
  request: changeContentUserRoleRequest,
  success: changeContentUserRoleSuccess,
  failed: changeContentUserRoleFailed,
} = createRequestActions<UserOfSession & {role: SessionUserRole}>('CHANGE_CONTENT_USER_ROLE');

// The open session's users, as others change them
/** Who takes part by all that is known now. */
export const setContentUsers = createAction<ContentUser[]>('SET_CONTENT_USERS');
/** Something about one of them has changed. */
export const changeContentUser = createAction<{userId: number; fields: Partial<ContentUser>}>(
  'CHANGE_CONTENT_USER',
);
export const addContentUser = createAction<ContentUser | undefined>('ADD_CONTENT_USER');
export const removeContentUserSignalr = createAction<{userId: number}>(
  '[USERS][SIGNALR]REMOVE_CONTENT_USER_SIGNALR',
);
export const changeContentUserSessionRoleSignalr = createAction<{
  contentId: number;
  userId: number;
  role: number;
}>('[USERS][SIGNALR]CHANGE_CONTENT_USER_ROLE_SIGNALR');

// What the call tells of each participant's phone
export const updateBatteryLevel = createAction<{userId: number; batteryLevel: number}>(
  '[USERS][SIGNALR]UPDATE_BATTERY_LEVEL',
);
/** Both in percent. */
export const updateZoom = createAction<{userId: number; value: number; maxValue: number}>(
  'UPDATE_ZOOM',
);
export const toggleFlash = createAction<{userId: number; value: boolean}>('TOGGLE_FLASH');
/** A participant takes part in the call from a phone. */
export const setMobileUser = createAction<{
  userId: number;
  deviceType: DEVICE_TYPE;
  value: boolean;
}>('SET_MOBILE_USER');
export const eraseUsersProps = createAction('ERASE_USERS_PROPS');

// What the presenter asks of a participant's phone, which tells the new state itself
export const notifyToggleFlash = createAction<{userId: number; value: boolean}>(
  'NOTIFY_TOGGLE_FLASH',
);
export const notifyZoomIn = createAction<{userId: number; value: number}>('NOTIFY_ZOOM_IN');
export const notifyZoomOut = createAction<{userId: number; value: number}>('NOTIFY_ZOOM_OUT');
