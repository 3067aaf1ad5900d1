import {type Action, createReducer, isAnyOf, type Reducer} from '@reduxjs/toolkit';
import {preCallReducer} from '@/conference/state/preCallReducer';
import {initApp} from '@/core/actions/appActions';
import * as folders from '@/core/actions/folderActions';
import {tenantLoginSuccess} from '@/core/actions/loginActions';
import {
  getContentMediaFoldersFailed,
  getContentMediaFoldersRequest,
  getContentMediaFoldersSuccess,
} from '@/core/actions/pageActions';
import * as reviews from '@/core/actions/reviewActions';
import * as session from '@/core/actions/sessionActions';
import {type Content, contentMapper} from '@/core/records/content';
import type {ContentFolder} from '@/core/records/mediaFolder';
import type {ContentReview} from '@/core/records/review';
import {withLateAnswers} from '@/core/store/withLateAnswers';
import {withOwnedWork} from '@/sync/ownedWork';
import {waitingWorkReducer} from '@/sync/queuesReducer';
import {addFolderCases} from './contentFoldersCases';
import {addReviewCases} from './contentReviewsCases';

export type WorkspaceState = {
  /** Kept after the session has closed, so that it can be opened again offline. */
  content: Content | null;
  loading: boolean;
  isJoinedContent: boolean;
  /** Grows with each join: what others did between two of them came as no event. */
  joinCount: number;
  isJoinedMedia: boolean;
  /** The user is in the session's call. */
  isStarted: boolean;
  /** `content` was loaded whole from the service. */
  isInited: boolean;
  isOpened: boolean;
  isContentDataInited: boolean;
  isSnapshotMaking: boolean;
  /** Another name has to wait: a refusal brings back the one before, which the service must know. */
  isRenaming: boolean;
  contentFolders: ContentFolder[];
  contentReviews: ContentReview[];
  userSessionPermissionsLevel: number[];
  isJoinConferenceAlertVisible: boolean;
  /** A call has begun, and something keeps its question from the user: an upload, or a gap of the network. */
  isCallUntold: boolean;
  /** 0: not started */
  sessionReviewStatus: number;
  /** The phone call that stands for the session's call. */
  callUUID: string;
  /** The session's screen may mount its tabs. */
  isNavigationAvailable: boolean;
  preCall: ReturnType<typeof preCallReducer>;
};

const initialState: WorkspaceState = {
  content: null,
  loading: true,
  isJoinedContent: false,
  joinCount: 0,
  isJoinedMedia: false,
  isStarted: false,
  isInited: false,
  isOpened: false,
  isContentDataInited: false,
  isSnapshotMaking: false,
  isRenaming: false,
  contentFolders: [],
  contentReviews: [],
  userSessionPermissionsLevel: [],
  isJoinConferenceAlertVisible: false,
  isCallUntold: false,
  sessionReviewStatus: 0,
  callUUID: '',
  isNavigationAvailable: false,
  preCall: preCallReducer(undefined, {type: 'START'}),
};

const reduceWorkspace = createReducer(initialState, builder => {
  builder
    // Open and close
    .addCase(initApp, state => {
      state.loading = true;
      state.isOpened = false;
      state.isNavigationAvailable = false;
      state.isJoinedContent = false;
      state.isJoinedMedia = false;
      state.isStarted = false;
      state.isJoinConferenceAlertVisible = false;
      state.isCallUntold = false;
      state.isRenaming = false;
      state.callUUID = '';
    })
    .addCase(session.initSessionNavigation, state => {
      state.isNavigationAvailable = true;
    })
    .addCase(session.initSessionSuccess, (state, {payload}) => {
      state.loading = false;
      state.isOpened = true;
      state.isContentDataInited = false;
      state.isInited ||= !payload.isOffline;
    })
    .addCase(session.initSessionDetails, state => {
      state.isContentDataInited = true;
    })
    .addCase(session.closeSessionRequest, state => {
      state.loading = true;
      state.isOpened = false;
      state.isNavigationAvailable = false;
    })
    .addCase(session.closeSessionSuccess, state => {
      // An opening that failed, or ended with a log-out, had no `closeSessionRequest`.
      state.loading = true;
      state.isOpened = false;
      state.isNavigationAvailable = false;
      state.isJoinedContent = false;
      state.joinCount = 0;
      state.isJoinedMedia = false;
      state.isStarted = false;
      state.isCallUntold = false;
      state.isSnapshotMaking = false;
      state.callUUID = '';
    })
    .addCase(session.resetCurrentContent, state => {
      state.content = null;
      state.isInited = false;
      state.isContentDataInited = false;
      state.contentReviews = [];
      state.userSessionPermissionsLevel = [];
      state.sessionReviewStatus = 0;
    })

    // The session's record
    .addCase(session.setContentInfo, (state, {payload}) => {
      const {contentId, name} = payload;
      const kept = state.content?.contentId === contentId ? state.content : undefined;
      // Opened again, the record stays whole until the new one has come: offline work rests on it.
      state.content = {...kept, contentId, name: name || kept?.name};
    })
    .addCase(session.getContentSuccess, (state, {payload}) => {
      state.content = contentMapper(payload.response.data);
    })
    .addCase(session.setPresenter, (state, {payload}) => {
      if (state.content) {
        state.content.presenterId = payload.presenterId;
      }
    })
    .addCase(session.updateContentVideobridge, (state, {payload}) => {
      if (state.content) {
        state.content.videobridgeUrl = payload.videobridgeUrl;
      }
    })
    // The new name shows at once; a refusal takes it back.
    .addCase(session.renameContentRequest, (state, {payload}) => {
      state.isRenaming = true;
      if (state.content?.contentId === payload.contentId) {
        state.content.name = payload.description;
      }
    })
    .addCase(session.renameContentSuccess, state => {
      state.isRenaming = false;
    })
    .addCase(session.renameContentFailed, (state, {payload: {request}}) => {
      state.isRenaming = false;
      if (state.content?.contentId === request.contentId) {
        state.content.name = request.previousContentName;
      }
    })
    .addCase(session.getContentReviewStatusSuccess, (state, {payload}) => {
      state.sessionReviewStatus = payload.response.data;
    })
    .addCase(session.contentReviewStatusChange, (state, {payload}) => {
      state.sessionReviewStatus = payload;
    })

    // What the user may do here
    .addCase(session.getUserSessionPermissionsLevelSuccess, (state, {payload}) => {
      state.userSessionPermissionsLevel = payload.response.data.Permissions;
    })
    .addCase(session.changeCurrentUserSessionRoleSignalr, (state, {payload}) => {
      state.userSessionPermissionsLevel = payload.permissions;
    })

    // Joins on the hub, and the call
    .addCase(session.joinedContent, state => {
      state.isJoinedContent = true;
      state.joinCount += 1;
    })
    .addCase(session.leftContent, state => {
      state.isJoinedContent = false;
    })
    .addCase(session.joinedMedia, state => {
      state.isJoinedMedia = true;
    })
    .addCase(session.leftMedia, state => {
      state.isJoinedMedia = false;
    })
    .addCase(session.joinSessionConference, state => {
      state.isStarted = true;
    })
    .addCase(session.checkPresenterStatus, (state, {payload}) => {
      state.isCallUntold ||= payload.isNewCall;
    })
    .addCase(session.sessionStartedByPresenter, state => {
      state.isCallUntold = false;
    })
    .addCase(session.openJoinConferenceAlert, state => {
      state.isJoinConferenceAlertVisible = true;
    })
    .addCase(session.closeJoinConferenceAlert, state => {
      state.isJoinConferenceAlertVisible = false;
      state.isCallUntold = false;
    })
    .addCase(session.setContentCallUUID, (state, {payload}) => {
      state.callUUID = payload;
    })
    .addCase(session.createSnapshot, state => {
      state.isSnapshotMaking = true;
    })
    .addCase(session.snapshotReady, state => {
      state.isSnapshotMaking = false;
    })
    .addCase(tenantLoginSuccess, state => {
      state.isSnapshotMaking = false;
    });

  addFolderCases(builder);
  addReviewCases(builder);
});

const isAnswer = isAnyOf(
  session.getContentSuccess,
  session.getUserSessionPermissionsLevelSuccess,
  session.getContentReviewStatusSuccess,
  reviews.getContentReviewsSuccess,
  getContentMediaFoldersSuccess,
);

/** Another session may be open by the time that an answer comes: it would get that one's data. */
const isForAnotherSession = (state: WorkspaceState, action: Action) => {
  if (!isAnswer(action)) {
    return false;
  }
  const {request} = action.payload;
  const contentId = 'sessionId' in request ? request.sessionId : request.contentId;
  return state.content?.contentId !== contentId;
};

const workspaceReducer: Reducer<WorkspaceState> = (state = initialState, action) => {
  const next = isForAnotherSession(state, action) ? state : reduceWorkspace(state, action);
  const preCall = preCallReducer(next.preCall, action);
  return preCall === next.preCall ? next : {...next, preCall};
};

const followingReducer = withLateAnswers(workspaceReducer, [
  {
    request: getContentMediaFoldersRequest,
    success: getContentMediaFoldersSuccess,
    failed: getContentMediaFoldersFailed,
    changes: [folders.addSessionFolder, folders.updateSessionFolder, folders.deleteSessionFolder],
  },
  {
    request: session.getContentRequest,
    success: session.getContentSuccess,
    failed: session.getContentFailed,
    changes: [
      session.setPresenter,
      session.updateContentVideobridge,
      session.renameContentRequest,
      session.renameContentSuccess,
      session.renameContentFailed,
    ],
  },
  {
    request: session.getUserSessionPermissionsLevelRequest,
    success: session.getUserSessionPermissionsLevelSuccess,
    failed: session.getUserSessionPermissionsLevelFailed,
    changes: [session.changeCurrentUserSessionRoleSignalr],
  },
  {
    request: session.getContentReviewStatusRequest,
    success: session.getContentReviewStatusSuccess,
    failed: session.getContentReviewStatusFailed,
    changes: [session.contentReviewStatusChange],
  },
  {
    request: reviews.getContentReviewsRequest,
    success: reviews.getContentReviewsSuccess,
    failed: reviews.getContentReviewsFailed,
    changes: [reviews.addReview, reviews.updateReview, reviews.removeReviewById],
  },
]);

export const sessionReducer = withOwnedWork(
  followingReducer,
  waitingWorkReducer,
  ({session}) => session,
);

export type SessionState = ReturnType<typeof sessionReducer>;
