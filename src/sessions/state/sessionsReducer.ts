import {createReducer} from '@reduxjs/toolkit';
import {initApp, resetAppData} from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import {renameContentSuccess} from '@/core/actions/sessionActions';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';
import {withLateAnswers} from '@/core/store/withLateAnswers';
import type {SessionListEntry, SessionsFolder} from './sessionListRecords';
import * as actions from './sessionsActions';
import {sessionsFoldersMapper} from './sessionsFoldersMapper';

export type SessionsState = {
  /** The user's sessions in every folder. */
  sessions: SessionListEntry[];
  /** Gone from the list, while the service has not yet agreed. A refusal brings them back. */
  leavingSessions: SessionListEntry[];
  /**
   * Lists that were asked for and haven't come yet. They can still hold a session that has gone, or as it
   * was before its user changed it.
   */
  listsUnderWay: number;
  goneSessionIds: number[];
  /** What its user has changed of each. */
  changedSessions: Record<number, Partial<SessionListEntry>>;
  /** Being opened again, and whether the service has agreed: the next list tells what came of it. */
  activations: Record<number, 'asked' | 'agreed'>;
  /** What an empty list means: only the service can say that there is none. */
  sessionsListStatus: 'unknown' | 'known' | 'failed';
  /** The user waits for the list that is being loaded. */
  isSessionsRefreshing: boolean;
  sessionsFolders: SessionsFolder[];
  isSessionsFoldersOpen: boolean;
};

const initialState: SessionsState = {
  sessions: [],
  leavingSessions: [],
  listsUnderWay: 0,
  goneSessionIds: [],
  changedSessions: {},
  activations: {},
  sessionsListStatus: 'unknown',
  isSessionsRefreshing: false,
  sessionsFolders: [],
  isSessionsFoldersOpen: false,
};

type OneSession = ReturnType<typeof actions.removeSessionFromState>;
type Answer = ReturnType<typeof actions.removeSessionSuccess>;

const without = (sessions: SessionListEntry[], sessionId: number) =>
  sessions.filter(({id}) => id !== sessionId);

const forget = (state: SessionsState, sessionId: number) => {
  state.sessions = without(state.sessions, sessionId);
  state.leavingSessions = without(state.leavingSessions, sessionId);
};

/** A list that is still on its way may hold the session, and must not bring it back. */
const forgetForGood = (state: SessionsState, sessionId: number) => {
  forget(state, sessionId);
  if (state.listsUnderWay > 0) {
    state.goneSessionIds.push(sessionId);
  }
};

/** A list that is still on its way has the old value. */
const noteChange = (state: SessionsState, id: number, change: Partial<SessionListEntry>) => {
  state.changedSessions[id] = {...state.changedSessions[id], ...change};
};

const reducer = createReducer(initialState, builder => {
  builder
    .addCase(actions.setSessions, (state, {payload}) => {
      const gone = new Set([...state.leavingSessions.map(({id}) => id), ...state.goneSessionIds]);
      const sessions = gone.size > 0 ? payload.filter(({id}) => !gone.has(id)) : payload;
      const changed = state.changedSessions;
      state.sessions = sessions.some(({id}) => id in changed)
        ? sessions.map(one => (one.id in changed ? {...one, ...changed[one.id]} : one))
        : sessions;
      state.sessionsListStatus = 'known';
    })
    .addCase(renameContentSuccess, (state, {payload: {request}}) => {
      const {sessions} = state;
      noteChange(state, request.contentId, {description: request.description});
      const index = sessions.findIndex(({id}) => id === request.contentId);
      if (index >= 0) {
        const [renamed] = sessions.splice(index, 1);
        sessions.push({...renamed, description: request.description});
      }
    })
    .addCase(actions.moveSession, (state, {payload}) => {
      const {sessionId, folderId, isRefused} = payload;
      if (isRefused) {
        delete state.changedSessions[sessionId]?.folderId;
      } else {
        noteChange(state, sessionId, {folderId});
      }
      const moved = state.sessions.find(({id}) => id === sessionId);
      if (moved) {
        moved.folderId = folderId;
      }
    })
    // The app was ended before the service had answered these removals.
    .addCase(initApp, state => {
      state.sessions.push(...state.leavingSessions);
      state.leavingSessions = [];
    })

    .addCase(actions.getSessionsRequest, (state, {payload}) => {
      state.isSessionsRefreshing = payload.isRefreshing;
      // The list that is asked for now knows of all this.
      if (state.listsUnderWay === 0) {
        state.goneSessionIds = [];
        state.changedSessions = {};
      }
      state.listsUnderWay += 1;
      if (state.sessionsListStatus !== 'known') {
        state.sessionsListStatus = 'unknown';
      }
    })
    .addCase(actions.getSessionsFailed, state => {
      // With another list under way, this is an older call that the newer one has ended.
      if (state.sessionsListStatus !== 'known' && state.listsUnderWay <= 1) {
        state.sessionsListStatus = 'failed';
      }
    })

    .addCase(actions.activateContentRequest, ({activations}, {payload}) => {
      activations[payload.sessionId] = 'asked';
    })
    .addCase(actions.activateContentSuccess, ({activations}, {payload}) => {
      activations[payload.request.sessionId] = 'agreed';
    })
    .addCase(actions.activateContentFailed, ({activations}, {payload}) => {
      delete activations[payload.request.sessionId];
    })

    .addCase(actions.getSessionsFoldersSucccess, (state, {payload}) => {
      state.sessionsFolders = sessionsFoldersMapper(payload.response.data);
    })
    .addCase(actions.removeSessionFolder, (state, {payload}) => {
      state.sessionsFolders = state.sessionsFolders.filter(({id}) => id !== payload.folderId);
    })
    .addCase(actions.setIsSessionFoldersOpen, (state, {payload}) => {
      state.isSessionsFoldersOpen = payload.isOpen;
    })

    .addCase(resetAppData, ({isSessionsRefreshing}) => ({...initialState, isSessionsRefreshing}))

    .addMatcher(combineActions(actions.getSessionsSuccess, actions.getSessionsFailed), state => {
      state.listsUnderWay = Math.max(0, state.listsUnderWay - 1);
      if (state.listsUnderWay === 0) {
        state.isSessionsRefreshing = false;
        for (const id in state.activations) {
          if (state.activations[id] === 'agreed') {
            delete state.activations[id];
          }
        }
      }
    })
    .addMatcher(
      combineActions(actions.removeSessionRequest, actions.exitSessionRequest),
      (state, {payload: {sessionId}}: OneSession) => {
        const leaving = state.sessions.filter(({id}) => id === sessionId);
        forget(state, sessionId);
        state.leavingSessions.push(...leaving);
      },
    )
    .addMatcher(
      combineActions(actions.removeSessionFailed, actions.exitSessionFailed),
      (state, {payload: {request}}: Answer) => {
        const returning = state.leavingSessions.filter(({id}) => id === request.sessionId);
        forget(state, request.sessionId);
        state.sessions.push(...returning);
      },
    )
    .addMatcher(
      combineActions(actions.removeSessionSuccess, actions.exitSessionSuccess),
      (state, {payload}: Answer) => forgetForGood(state, payload.request.sessionId),
    )
    .addMatcher(
      combineActions(actions.removeSessionFromState, actions.exitSessionByPresenterAction),
      (state, {payload}: OneSession) => forgetForGood(state, payload.sessionId),
    );
});

const followingReducer = withLateAnswers(reducer, [
  {
    request: actions.getSessionsFoldersRequest,
    success: actions.getSessionsFoldersSucccess,
    failed: actions.getSessionsFoldersFailed,
    changes: [actions.removeSessionFolder],
  },
]);

export const sessionsReducer = forgetAtRestart(
  ['isSessionsRefreshing', 'listsUnderWay', 'goneSessionIds', 'changedSessions', 'activations'],
  followingReducer,
);
