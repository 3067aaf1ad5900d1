import {createSelector} from '@reduxjs/toolkit';
import {arrayToSet} from '@/core/helpers/collections';
import type {RootState} from '@/core/store/rootReducer';
import {currentUserIdSelector} from './userSelectors';
import {currentContentUsersSelector} from './usersSelectors';

/** The open session, or the last one: it is kept, so that it can be opened again offline. */
export const contentSelector = (state: RootState) => state.session.content;
export const isRenamingSelector = (state: RootState) => state.session.isRenaming;
export const presenterIdSelector = (state: RootState) => state.session.content?.presenterId;

// How far the session is opened
export const sessionLoadingSelector = (state: RootState) => state.session.loading;
export const isInitedSelector = (state: RootState) => state.session.isInited;
export const isContentDataInitedSelector = (state: RootState) => state.session.isContentDataInited;
export const isContentOpenedSelector = (state: RootState) => state.session.isOpened;
export const openSessionIdSelector = (state: RootState) =>
  isContentOpenedSelector(state) ? contentSelector(state)?.contentId : undefined;
export const isSessionNavigationAvailableSelector = (state: RootState) =>
  state.session.isNavigationAvailable;
export const isJoinedContentSelector = (state: RootState) => state.session.isJoinedContent;
export const joinCountSelector = (state: RootState) => state.session.joinCount;
export const isJoinedMediaSelector = (state: RootState) => state.session.isJoinedMedia;

// Call
/** The user is in the session's call. */
export const isStartedContentSelector = (state: RootState) => state.session.isStarted;
export const isSnapshotMakingSelector = (state: RootState) => state.session.isSnapshotMaking;
export const isJoinConferenceAlertVisibleSelector = (state: RootState) =>
  state.session.isJoinConferenceAlertVisible;
export const contentCallUUIDSelector = (state: RootState) => state.session.callUUID;

/** Only the presenter acts while a call runs; a call without a presenter blocks everybody. */
export const isActionBlockedByPresenterSelector = createSelector(
  isStartedContentSelector,
  currentUserIdSelector,
  presenterIdSelector,
  (isStarted, userId, presenterId) =>
    isStarted && (presenterId === undefined || presenterId === null || userId !== presenterId),
);

export const sessionReviewStatusSelector = (state: RootState) => state.session.sessionReviewStatus;

export const contentFoldersSelector = (state: RootState) => state.session.contentFolders;
/** By name, in the order of the character codes: upper case before lower case. */
export const sortedContentFoldersSelector = createSelector(contentFoldersSelector, folders =>
  [...folders].sort((a, b) => (a.name < b.name ? -1 : Number(a.name > b.name))),
);

// What the user may do here
export const userSessionPermissionsLevelSelector = createSelector(
  (state: RootState) => state.session.userSessionPermissionsLevel,
  arrayToSet,
);
/** Null when the signed-in user is not among the session's users. */
export const currentUserSessionRoleSelector = createSelector(
  currentContentUsersSelector,
  currentUserIdSelector,
  (users, userId) => users.find(({Id}) => Id === userId)?.Role ?? null,
);
