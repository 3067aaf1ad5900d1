import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {initApp, initAppData, resetAppData, signalRReconnected} from '@/core/actions/appActions';
import {reconnectSuccess} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {acceptInviteSuccess} from '@/core/actions/notificationActions';
import {initSessionFailed, renameContentSuccess} from '@/core/actions/sessionActions';
import {ApiServerError} from '@/core/api/apiErrors';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import type {ServerSession, ServerSessionsFolder} from '../state/sessionListRecords';
import * as actions from '../state/sessionsActions';
import {sessionsReducer} from '../state/sessionsReducer';
import {
  isActivatingSelector,
  isCreateSessionAvailableSelector,
  sortedSessionsListSelector,
} from '../state/sessionsSelectors';
import {sessionsSettingsReducer} from '../state/sessionsSettingsReducer';
import {sessionsListSaga} from './sessionsListSaga';

let mockShowList = () => {};
jest.mock('@/core/navigation/navigationService', () => ({
  untilShown: () =>
    new Promise<void>(resolve => {
      mockShowList = resolve;
    }),
}));
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/core/services', () => ({
  signalR: {notifyContentDeleted: jest.fn(), notifyContentLeft: jest.fn()},
}));

const session = (Id: number, more: Partial<ServerSession> = {}) =>
  ({
    Id,
    Description: `Roof ${Id}`,
    Owner: {Id: 8, Name: 'Ben'},
    IsActive: true,
    CreatedOn: `2026-01-0${Id}`,
    ...more,
  }) as ServerSession;

const start = () => {
  const put: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: RootState | undefined, action) => {
      put.push(action);
      return {
        ...state,
        appSettings: {tenantSettings: {}},
        sessions: sessionsReducer(state?.sessions, action),
        sessionsSettings: sessionsSettingsReducer(state?.sessionsSettings, action),
      } as RootState;
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(sessionsListSaga);
  const answerList = (...data: ServerSession[]) =>
    store.dispatch(
      actions.getSessionsSuccess({request: {isRefreshing: false}, response: {status: 200, data}}),
    );
  return {
    put: store.dispatch,
    answerList,
    count: ({type}: {type: string}) => put.filter(action => action.type === type).length,
    notices: () => put.filter(addNotification.match).map(({payload}) => payload.text),
    list: () => store.getState().sessions.sessions,
    folders: () => store.getState().sessions.sessionsFolders.map(({id}) => id),
    isActivating: (id: number) => isActivatingSelector(id)(store.getState()),
    status: () => store.getState().sessions.sessionsListStatus,
    isRefreshing: () => store.getState().sessions.isSessionsRefreshing,
    ids: () => sortedSessionsListSelector(store.getState()).map(({id}) => id),
  };
};

const one = {sessionId: 1};
const refusal = {
  request: one,
  error: new ApiServerError(500, {Error: {Message: 'The session is being exported.'}}),
};
const done = {request: one, response: {status: 200, data: undefined}};

it.each([
  {isRefused: false, folderId: 5},
  {isRefused: true, folderId: null},
])('a session that is moved stands where it belongs, whatever an older list says: %j', expected => {
  const {put, list, answerList} = start();
  answerList(session(1, {FolderId: null}));
  put(actions.getSessionsRequest({isRefreshing: false}));
  put(actions.moveSession({sessionId: 1, folderId: 5}));
  if (expected.isRefused) {
    put(actions.moveSession({sessionId: 1, folderId: null, isRefused: true}));
  }
  put(actions.getSessionsRequest({isRefreshing: true}));
  answerList(session(1, {FolderId: null}));
  expect(list()[0].folderId).toBe(expected.folderId);
  // Also when only the answer to the move was lost.
  answerList(session(1, {FolderId: 5}), session(2));
  expect(list()[0].folderId).toBe(5);
});

describe('a session that the user deletes', () => {
  it('goes at once, also from lists that were on their way, and the others are told', () => {
    const {put, ids, answerList} = start();
    answerList(session(1), session(2));
    put(actions.removeSessionRequest(one));
    expect(ids()).toEqual([2]);
    answerList(session(1), session(2));
    expect(ids()).toEqual([2]);
    expect(signalR.notifyContentDeleted).not.toHaveBeenCalled();
    put(actions.removeSessionSuccess(done));
    expect(signalR.notifyContentDeleted).toHaveBeenCalledWith(1);
    answerList(session(1), session(2));
    expect(ids()).toEqual([2, 1]);
  });

  it('comes back out of the trash, also when a list failed meanwhile', () => {
    const {put, ids, answerList} = start();
    answerList(session(1), session(2));
    const request = {isRefreshing: false};
    put(actions.getSessionsRequest(request));
    put(actions.removeSessionRequest(one));
    put(actions.removeSessionSuccess(done));
    put(actions.getSessionsFailed({request, error: new Error()}));
    put(actions.getSessionsRequest(request));
    answerList(session(1), session(2));
    expect(ids()).toEqual([2, 1]);
  });

  it('stays away when a list that was asked for before comes later', () => {
    const {put, ids, answerList} = start();
    answerList(session(1), session(2));
    put(actions.getSessionsRequest({isRefreshing: false}));
    put(actions.removeSessionRequest(one));
    put(actions.removeSessionSuccess(done));
    answerList(session(1), session(2));
    expect(ids()).toEqual([2]);
    // Taken out of the trash again.
    put(actions.getSessionsRequest({isRefreshing: false}));
    answerList(session(1), session(2));
    expect(ids()).toEqual([2, 1]);
  });

  it('comes back with the reason when the service refuses', () => {
    const {put, ids, answerList, notices} = start();
    answerList(session(1), session(2));
    put(actions.removeSessionRequest(one));
    put(actions.removeSessionFailed(refusal));
    expect(ids()).toEqual([2, 1]);
    expect(notices()).toEqual(['The session is being exported.']);
  });

  it('comes back when the app was closed before the answer', () => {
    const {put, ids, answerList} = start();
    answerList(session(1), session(2));
    put(actions.exitSessionRequest(one));
    put(initApp());
    expect(ids()).toEqual([2, 1]);
  });
});

it('drops a session that somebody else deleted or took the user out of', () => {
  const {put, ids, answerList} = start();
  answerList(session(1), session(2), session(3));
  put(actions.removeSessionFromState({sessionId: 1}));
  put(actions.exitSessionByPresenterAction({sessionId: 3}));
  expect(ids()).toEqual([2]);
  put(resetAppData());
  expect(ids()).toEqual([]);
});

it('lists active sessions first, each half from the newest on, also after a new name', () => {
  const {put, ids, answerList} = start();
  answerList(session(1), session(4, {IsActive: false}), session(2), session(3));
  put(
    renameContentSuccess({
      request: {contentId: 3, description: 'New', previousContentName: ''},
      response: {status: 200, data: undefined},
    }),
  );
  expect(ids()).toEqual([3, 2, 1, 4]);
});

it('keeps what a new answer tells again, so that it is not drawn and saved anew', () => {
  const {list, answerList} = start();
  answerList(session(1), session(2));
  const before = list();
  answerList(session(1), session(2));
  expect(list()).toBe(before);
  answerList(session(1), session(2, {UsersCount: 5}));
  expect(list()[0]).toBe(before[0]);
  expect(list()[1].usersCount).toBe(5);
});

it('shows that it loads only when the user has asked for it', () => {
  const {put, isRefreshing, answerList} = start();
  put(initAppData());
  expect(isRefreshing()).toBe(false);
  answerList();
  put(actions.activateContentSuccess(done));
  expect(isRefreshing()).toBe(true);
  answerList();
  expect(isRefreshing()).toBe(false);
});

it('counts a session as being activated until a list asked for later tells what came of it', () => {
  const {put, isActivating, answerList} = start();
  put(actions.activateContentRequest(one));
  put(actions.activateContentFailed(refusal));
  expect(isActivating(1)).toBe(false);
  answerList();
  put(actions.getSessionsRequest({isRefreshing: false}));
  put(actions.activateContentRequest(one));
  put(actions.activateContentSuccess(done));
  answerList(session(1, {IsActive: false}));
  expect(isActivating(1)).toBe(true);
  answerList(session(1));
  expect(isActivating(1)).toBe(false);
});

it.each([
  {name: 'locked', isActive: false, alerts: 1},
  {name: 'active', isActive: true, alerts: 0},
])('an invitation to a session that is $name: $alerts alerts', ({isActive, alerts}) => {
  jest.mocked(showAlert).mockClear();
  const {put, answerList} = start();
  const data = {ContentId: 2, ContentDescription: 'Roof 2'};
  put(acceptInviteSuccess({request: {inviteId: 9}, response: {status: 200, data}}));
  // An older list makes way for the one that is asked for now.
  put(actions.getSessionsFailed({request: {isRefreshing: false}, error: new Error()}));
  answerList(session(1, {IsActive: false}), session(2, {IsActive: isActive}));
  expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(
    Array(alerts).fill('Roof 2 is currently locked'),
  );
});

it('fetches news in silence: when the list shows, together, and no sooner than a list takes', async () => {
  jest.useFakeTimers();
  const {put, answerList, count, isRefreshing} = start();
  const show = async () => {
    mockShowList();
    await jest.advanceTimersByTimeAsync(0);
  };
  put(initAppData());
  expect(count(actions.getSessionsRequest)).toBe(1);
  answerList();
  // A poor network comes back, again and again, while the user is in a session.
  put(signalRReconnected());
  put(reconnectSuccess({lastUpdate: '', initApp: false}));
  put(actions.sessionsNews());
  await jest.advanceTimersByTimeAsync(10_000);
  expect(count(actions.getSessionsRequest)).toBe(1);
  await show();
  expect(count(actions.getSessionsRequest)).toBe(2);
  expect(isRefreshing()).toBe(false);

  await jest.advanceTimersByTimeAsync(9_000);
  answerList();
  await jest.advanceTimersByTimeAsync(20_000);
  await show();
  expect(count(actions.getSessionsRequest)).toBe(2);

  put(signalRReconnected());
  await jest.advanceTimersByTimeAsync(0);
  await show();
  expect(count(actions.getSessionsRequest)).toBe(3);
  await jest.advanceTimersByTimeAsync(9_000);
  answerList();
  put(signalRReconnected());
  await jest.advanceTimersByTimeAsync(8_000);
  await show();
  expect(count(actions.getSessionsRequest)).toBe(3);
  await jest.advanceTimersByTimeAsync(1_000);
  await show();
  expect(count(actions.getSessionsRequest)).toBe(4);
  jest.useRealTimers();
});

it.each([
  {name: 'the main list', folder: {isMainFolder: true}, may: true},
  {name: 'a folder that allows it', folder: {userFolderPermissionsLevel: [1]}, may: true},
  {name: 'a folder that does not', folder: {userFolderPermissionsLevel: [4]}, may: false},
  {name: 'a folder without rights', folder: {}, may: false},
])('a session can be created in $name: $may', ({folder, may}) => {
  const state = (permissions: number[], isProMode: boolean) =>
    ({
      userTenantPermissionsLevel: permissions,
      appSettings: {tenantSettings: {isProMode}},
    }) as unknown as RootState;
  const select = isCreateSessionAvailableSelector(folder);
  expect(select(state([1], true))).toBe(may);
  expect(select(state([2], true))).toBe(false);
  expect(select(state([1], false))).toBe(false);
});

it.each([
  [
    'the way online after a start in chosen offline mode',
    reconnectSuccess({lastUpdate: '', initApp: false}),
  ],
  ['a session that did not open', initSessionFailed({})],
])('loads the list after %s', async (_, news) => {
  const {put, count} = start();
  put(news);
  mockShowList();
  await new Promise(process.nextTick);
  expect(count(actions.getSessionsRequest)).toBe(1);
});

it('an older list that a newer one ends is no failure, and the user sees that it still loads', () => {
  const {put, isRefreshing, status} = start();
  const request = {isRefreshing: true};
  put(actions.getSessionsRequest(request));
  put(actions.getSessionsRequest(request));
  put(actions.getSessionsFailed({request, error: new Error()}));
  expect([status(), isRefreshing()]).toEqual(['unknown', true]);
  put(actions.getSessionsFailed({request, error: new Error()}));
  expect([status(), isRefreshing()]).toEqual(['failed', false]);
});

it('a folder that the user deletes stays away, whatever an older list says', () => {
  const {put, folders} = start();
  const data = [
    {Id: 5, Name: 'Spring'},
    {Id: 6, Name: 'Autumn'},
  ] as ServerSessionsFolder[];
  const answer = () =>
    put(actions.getSessionsFoldersSucccess({request: undefined, response: {status: 200, data}}));
  put(actions.getSessionsFoldersRequest());
  answer();
  put(actions.getSessionsFoldersRequest());
  put(actions.removeSessionFolder({folderId: 5}));
  answer();
  expect(folders()).toEqual([6]);
});
