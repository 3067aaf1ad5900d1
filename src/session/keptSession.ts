import {createAction, type Reducer, type UnknownAction} from '@reduxjs/toolkit';
import type {currentContentMessagesReducer} from '@/chat/currentContentMessagesReducer';
import {resetAppData} from '@/core/actions/appActions';
import {closeSessionSuccess, initSessionSuccess} from '@/core/actions/sessionActions';
import type {currentContentPagesReducer} from '@/pages/currentContentPagesReducer';
import type {currentContentUsersReducer} from '@/users/currentContentUsersReducer';
import type {SessionState} from './sessionReducer';
import type {TrackingMapState} from './tracking/trackingMapReducer';

type Slices = {
  session: SessionState;
  currentContentPages: ReturnType<typeof currentContentPagesReducer>;
  currentContentUsers: ReturnType<typeof currentContentUsersReducer>;
  currentContentMessages: ReturnType<typeof currentContentMessagesReducer>;
  trackingMap: TrackingMapState;
};

/** All that `resetCurrentContent` forgets of the session that lies on the phone. */
const pickSession = (state: Slices) => {
  const {currentContentPages, currentContentUsers, currentContentMessages, trackingMap} = state;
  const {content, isInited, contentFolders, contentReviews} = state.session;
  const {userSessionPermissionsLevel, sessionReviewStatus} = state.session;
  return {
    slices: {currentContentPages, currentContentUsers, currentContentMessages},
    session: {
      content,
      isInited,
      contentFolders,
      contentReviews,
      userSessionPermissionsLevel,
      sessionReviewStatus,
    },
    // The others wait for the service, and stay in the state.
    mapMarkers: trackingMap.mapMarkers.filter(({notSynced}) => !notSynced),
  };
};

export type KeptSession = ReturnType<typeof pickSession> | null;

type State = Slices & {keptSession: KeptSession};

/** Another session is about to open. Without a network the last one is all that opens: it waits. */
export const keepSession = createAction('[SESSION]KEEP_SESSION');

/** The state as it is without the session that is just opening. It is also what a save writes. */
export const withSessionBack = <Whole extends State>(state: Whole): Whole => {
  const {keptSession: kept, session, trackingMap} = state;
  return kept
    ? {
        ...state,
        ...kept.slices,
        session: {...session, ...kept.session},
        trackingMap: {
          ...trackingMap,
          mapMarkers: [
            ...kept.mapMarkers,
            ...trackingMap.mapMarkers.filter(({notSynced}) => notSynced),
          ],
        },
        keptSession: null,
      }
    : state;
};

type Told = {contentId?: number; sessionId?: number; marker?: {contentId?: number}};

/** The session of an answered request, or of a photo that has gone up. */
const getSessionId = ({payload}: UnknownAction) => {
  const {request, fakePageData} = (payload ?? {}) as {request?: Told; fakePageData?: Told};
  const {contentId, sessionId, marker} = request ?? fakePageData ?? {};
  return contentId ?? sessionId ?? marker?.contentId;
};

/** The kept session goes when the other one is open, and comes back when that one doesn't open. */
export const withKeptSession =
  <Whole extends State>(reducer: Reducer<Whole>): Reducer<Whole> =>
  (state, action) => {
    const next = reducer(state, action);
    if (keepSession.match(action)) {
      return {...next, keptSession: pickSession(next)};
    }
    if (closeSessionSuccess.match(action)) {
      return withSessionBack(next);
    }
    const kept = next.keptSession;
    if (!state || !kept) {
      return next;
    }
    if (initSessionSuccess.match(action) || resetAppData.match(action)) {
      return {...next, keptSession: null};
    }
    // Its photos and check-ins still go up, and what was being loaded of it has ended.
    return getSessionId(action) === kept.session.content?.contentId
      ? {...next, keptSession: pickSession(reducer(withSessionBack(state), action))}
      : next;
  };
