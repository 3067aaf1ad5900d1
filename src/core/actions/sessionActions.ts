import {createAction} from '@reduxjs/toolkit';
import type {RouteName} from '@/core/navigation/routes';
import type {ServerContent} from '@/core/records/content';
import {createRequestActions, createSessionReadActions} from './createRequestActions';

// Opening and accepting
export const openSession = createAction<{
  contentId: number;
  contentName?: string;
  callUUID?: string;
  skipPrivacyPolicy?: boolean;
}>('[SESSION_NEW]OPEN_SESSION');
export const acceptSession = createAction<{inviteId: number}>('[SESSION_NEW]ACCEPT_SESSION');
export const acceptSessionByContentId = createAction<{contentId: number}>(
  '[SESSION_NEW]ACCEPT_BY_CONTENT_ID',
);
export const setContentInfo = createAction<{contentId: number; name?: string}>(
  '[SESSION]SET_CONTENT_INFO',
);
export const initSessionNavigation = createAction('[SESSION]INIT_SESION_NAVIGATION');
export const sessionNavigationInited = createAction('[SESSION]SESSION_NAVIGATION_INITED');
export const initSessionSuccess = createAction<{isOffline: boolean}>(
  '[SESSION_NEW]INIT_SESSION_SUCCESS',
);
export const initSessionFailed = createAction<{
  message?: string;
  isRequiredPrivacyPolicy?: boolean;
}>('[SESSION_NEW]INIT_SESSION_FAILED');
/** Forgets the data of the session last opened. */
export const resetCurrentContent = createAction('[SESSION]RESET_CURRENT_CONTENT');
/** The user has agreed to lose what was captured and hasn't reached the service. */
export const discardWaitingWork = createAction('DISCARD_WAITING_WORK');
export const setContentCallUUID = createAction<string>('[SESSION]SET_CONTENT_CALL_UUID');
export const navigateToSession = createAction<{
  contentId: number;
  route: RouteName;
  routeParams?: Record<string, unknown>;
}>('[SESSION]NAVIGATE_TO_SESSION');

// Hub joins, close and reconnect
export const joinedContent = createAction('[SESSION_NEW]JOINED_CONTENT');
export const leftContent = createAction('[SESSION_NEW]LEFT_CONTENT');
export const joinedMedia = createAction('[SESSION_NEW]JOINED_MEDIA');
export const leftMedia = createAction('[SESSION_NEW]LEFT_MEDIA');
export const closeSessionRequest = createAction<
  | {
      skipRedirect?: boolean;
      isRequiredPrivacyPolicy?: boolean;
      /** The user goes on with the call on another device. */
      isInCallElsewhere?: boolean;
    }
  | undefined
>('[SESSION_NEW]CLOSE_SESSION_RQST');
export const closeSessionSuccess = createAction('[SESSION_NEW]CLOSE_SESSION_SUCCESS');
export const reconnectSessionRequest = createAction('[SESSION]RECONNECT_SESSION_RQST');
export const reconnectSessionSuccess = createAction('[SESSION]RECONNECT_SESSION_SUCCESS');
export const reconnectSessionFailed = createAction('[SESSION]RECONNECT_SESSION_FAILED');
export const checkPresenterStatus = createAction<{isNewCall: boolean}>('CHECK_PRESENTOR_STATUS');

// Presenter and conference
export const sessionStartedByPresenter = createAction('[SESSION_NEW]SESSION_STARTED_BY_PRESENTER');
export const openJoinConferenceAlert = createAction('OPEN_JOIN_CONFERENCE_ALERT');
export const closeJoinConferenceAlert = createAction('CLOSE_JOIN_CONFERENCE_ALERT');
export const startConferenceAsPresentor = createAction('[SESSION]START_CONFERENCE_AS_PRESENTOR');
export const joinSessionConference = createAction('[SESSION]JOIN_SESSION_CONFERENCE');
export const setPresenter = createAction<{presenterId: number}>('[SESSION_NEW]SET_PRESENTER');
export const leaveConference = createAction('[SESSION]LEAVE_CONFERENCE');
export const joinConferenceRequest = createAction('[SESSION]JOIN_CONFERENCE_RQST');
export const joinConferenceSuccess = createAction('[SESSION]JOIN_CONFERENCE_SUCCESS');
export const setConferenceVisible = createAction<{visible: boolean}>(
  '[SESSION_NEW]SET_CONFERENCE_VISIBLE',
);
export const batteryLevelSet = createAction<number>('[SESSION]BATTERY_LEVEL_SET');
export const userKickedByPresenter = createAction('[SESSION_NEW]USER_KICKED_BY_PRESENTER');
export const createSnapshot = createAction('CREATE_SNAPSHOT');
export const snapshotReady = createAction('SNAPSHOT_READY');

// Details, review status and video bridge
export const initSessionDetails = createAction('[SESSION]INIT_SESSION_DETAILS');
export const updateSessionDetails = createAction('[SESSION]UPDATE_SESSION_DETAILS');
/** The service gave the signed-in user other rights in the open session. */
export const changeCurrentUserSessionRoleSignalr = createAction<{permissions: number[]}>(
  '[SIGNALR]CHANGE_CURRENT_USER_ROLE_SIGNALR',
);
export const contentReviewStatusChange = createAction<number>('SESSION_REVIEW_STATUS_CHANGE');
export const updateContentVideobridge = createAction<{videobridgeUrl: string}>(
  '[SESSION]UPDATE_CONTENT_VIDEOBRIDGE',
);

// Calls of the service
export const {
  request: getContentRequest,
  success: getContentSuccess,
  failed: getContentFailed,
} = createSessionReadActions<{sessionId: number; openSession?: boolean}, ServerContent>(
  'GET_CONTENT',
);
export const {
  request: getUserSessionPermissionsLevelRequest,
  success: getUserSessionPermissionsLevelSuccess,
  failed: getUserSessionPermissionsLevelFailed,
} = createSessionReadActions<{sessionId: number}, {Permissions: number[]}>(
  'GET_USER_SESSION_PERMISSIONS_LEVEL',
);
export const {
  request: getContentReviewStatusRequest,
  success: getContentReviewStatusSuccess,
  failed: getContentReviewStatusFailed,
} = createSessionReadActions<{contentId: number}, number>('GET_CONTENT_REVIEW_STATUS');
export const {request: acceptSessionByContentIdRequest, success: acceptSessionByContentIdSuccess} =
  createRequestActions<{contentId: number}>('ACCEPT_SESSION_BY_CONTENT_ID');
export const {request: leaveContentRequest, success: leaveContentSuccess} = createRequestActions<{
  contentId: number;
  userId: number;
}>('LEAVE_CONTENT');
export const {
  request: setPresenterRequest,
  success: setPresenterSuccess,
  failed: setPresenterFailed,
} = createRequestActions<{ContentId: number; PresenterId: number}>('SET_PRESENTER');
export const {request: confirmPresenterStateRequest, success: confirmPresenterStateSuccess} =
  createRequestActions<{contentId: number}, {InPresentationMode: boolean}>(
    'CONFIRM_PRESENTER_STATE',
  );
export const {
  request: renameContentRequest,
  success: renameContentSuccess,
  failed: renameContentFailed,
} = createRequestActions<{
  contentId: number;
  description: string;
  contentNameParts?: unknown;
  previousContentName: string;
}>('RENAME_CONTENT');
export const {
  request: updateContentDetailsRequest,
  success: updateContentDetailsSuccess,
  failed: updateContentDetailsFailed,
} = createSessionReadActions<{contentId: number}, ServerContent>('UPDATE_CONTENT_DETAILS');
