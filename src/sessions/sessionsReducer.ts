import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {combineActions} from '@/core/actions/combineActions';
import {renameContentSuccess} from '@/core/actions/sessionActions';
import type {SessionListEntry, SessionsFolder} from './sessionListRecords';
import * as actions from './sessionsActions';
import {sessionsFoldersMapper} from './sessionsFoldersMapper';

type SessionLeaves = ReturnType<typeof actions.removeSessionFromState>;

/** The user's sessions in every folder. */
const sessionsListReducer = createReducer<SessionListEntry[]>([], builder => {
  builder
    .addCase(actions.setSessions, (_, {payload}) => payload)
    .addCase(renameContentSuccess, (sessions, {payload: {request}}) => {
      const index = sessions.findIndex(({id}) => id === request.contentId);
      if (index >= 0) {
        const [renamed] = sessions.splice(index, 1);
        sessions.push({...renamed, description: request.description});
      }
    })
    .addCase(resetAppData, () => [])
    // The entry goes before the service has answered.
    .addMatcher(
      combineActions(
        actions.removeSessionRequest,
        actions.exitSessionRequest,
        actions.removeSessionFromState,
        actions.exitSessionByPresenterAction,
      ),
      (sessions, {payload}: SessionLeaves) => sessions.filter(({id}) => id !== payload.sessionId),
    );
});

/** The user waits for the list that is being loaded. */
const isSessionsRefreshingReducer = createReducer(false, builder => {
  builder
    .addCase(actions.getSessionsRequest, (_, {payload}) => payload.isRefreshing)
    .addMatcher(combineActions(actions.getSessionsSuccess, actions.getSessionsFailed), () => false);
});

const sessionsFoldersReducer = createReducer<SessionsFolder[]>([], builder => {
  builder
    .addCase(actions.getSessionsFoldersSucccess, (_, {payload}) =>
      sessionsFoldersMapper(payload.response.data),
    )
    .addCase(actions.removeSessionFolder, (folders, {payload}) =>
      folders.filter(({id}) => id !== payload.folderId),
    )
    .addCase(resetAppData, () => []);
});

const isSessionsFoldersOpenReducer = createReducer(false, builder => {
  builder
    .addCase(actions.setIsSessionFoldersOpen, (_, {payload}) => payload.isOpen)
    .addCase(resetAppData, () => false);
});

export const sessionsReducer = combineReducers({
  sessions: sessionsListReducer,
  isSessionsRefreshing: isSessionsRefreshingReducer,
  sessionsFolders: sessionsFoldersReducer,
  isSessionsFoldersOpen: isSessionsFoldersOpenReducer,
});
