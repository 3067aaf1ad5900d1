import {createAction} from '@reduxjs/toolkit';
import {createRenewedReadActions, createRequestActions} from '@/core/actions/createRequestActions';
import type {ServerSession, ServerSessionsFolder, SessionListEntry} from './sessionListRecords';
import type {SessionsSettings} from './sessionsSettings';

// The list
export const setSessions = createAction<SessionListEntry[]>('SET_SESSIONS');
/** Loads the list anew, and the user sees that it is loading. */
export const updateSessions = createAction('UPDATE_SESSIONS');
/** The hub says that there is something new for the user, not what: a session can be among it. */
export const sessionsNews = createAction('[SIGNALR]SESSIONS_NEWS');
export const {
  request: getSessionsRequest,
  success: getSessionsSuccess,
  failed: getSessionsFailed,
} = createRenewedReadActions<{isRefreshing: boolean}, ServerSession[]>('GET_SESSIONS');

// One session
export const {
  request: removeSessionRequest,
  success: removeSessionSuccess,
  failed: removeSessionFailed,
} = createRequestActions<{sessionId: number}>('REMOVE_SESSION');
export const {
  request: exitSessionRequest,
  success: exitSessionSuccess,
  failed: exitSessionFailed,
} = createRequestActions<{sessionId: number}>('EXIT_SESSION');
export const {
  request: activateContentRequest,
  success: activateContentSuccess,
  failed: activateContentFailed,
} = createRequestActions<{sessionId: number}>('ACTIVATE_CONTENT');
/** Another participant has deleted the session. */
export const removeSessionFromState = createAction<{sessionId: number}>('REMVE_SESSION_FROM_STATE');
/** Somebody has taken the signed-in user out of the session. */
export const exitSessionByPresenterAction = createAction<{sessionId: number}>(
  'EXIT_SESSION_SUCCESS_BY_PRESENTER_ACTION',
);
/** Into another folder; null for the main list. A refusal takes it back. */
export const moveSession = createAction<{
  sessionId: number;
  folderId: number | null;
  isRefused?: boolean;
}>('MOVE_SESSION');

// Folders
export const {
  request: getSessionsFoldersRequest,
  success: getSessionsFoldersSucccess,
  failed: getSessionsFoldersFailed,
} = createRenewedReadActions<undefined, ServerSessionsFolder[]>('GET_SESSIONS_FOLDERS');
export const removeSessionFolder = createAction<{folderId: number}>(
  'REMOVE_SESSION_FOLDER_FROM_STATE',
);
export const setIsSessionFoldersOpen = createAction<{isOpen: boolean}>(
  'SET_IS_SESSION_FOLDERS_OPEN',
);

// The tenant's rules for creating sessions and opening them again
export const {
  request: getSessionApprovalSettingsRequest,
  success: getSessionApprovalSettingsSuccess,
} = createRequestActions<undefined, SessionsSettings>('GET_SESSION_APPROVAL_SETTINGS');
