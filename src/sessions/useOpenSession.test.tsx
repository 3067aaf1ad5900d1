import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import {renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {addNotification} from '@/core/actions/noticeActions';
import {openSession} from '@/core/actions/sessionActions';
import {UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {type SessionListEntry, SessionStatus} from './state/sessionListRecords';
import {activateContentRequest} from './state/sessionsActions';
import {useOpenSession} from './useOpenSession';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

const loadedId = 1;
const activatingId = 3;

/** Taps on a session and answers a question with "Continue"; gives what was put. */
const tap = (id: number, status: SessionStatus, isOffline: boolean) => {
  const put: UnknownAction[] = [];
  const state = {
    appSettings: {offlineMode: {isOffline}, tenantSettings: {isOfflineAvailable: true}},
    sessions: {activations: {[activatingId]: 'asked'}},
    session: {isInited: true, content: {contentId: loadedId}},
  };
  const store = configureStore({
    reducer: (_: unknown, action: UnknownAction) => {
      put.push(action);
      return state;
    },
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  const {result} = renderHook(useOpenSession, {wrapper});
  put.length = 0;
  jest.mocked(showAlert).mockClear();
  const session = {id, status, description: 'Roof', owner: {name: 'Ben'}} as SessionListEntry;
  result.current.openSession(session);
  const [question] = jest.mocked(showAlert).mock.calls;
  question?.[2]?.find(({text}) => text === 'Continue')?.onPress?.();
  return {put, title: question?.[0]};
};

const open = (contentId: number) => openSession({contentId, contentName: 'Roof'});
const activate = activateContentRequest({sessionId: 2});
const expired = 'The time has expired.';

it.each<[SessionStatus, number, boolean, string | undefined, UnknownAction[]]>([
  [SessionStatus.APPROVE, 2, false, undefined, [open(2)]],
  [SessionStatus.APPROVE, loadedId, true, undefined, [open(loadedId)]],
  [
    SessionStatus.APPROVE,
    2,
    true,
    undefined,
    [addNotification({text: "The session isn't available in offline mode"})],
  ],
  [SessionStatus.EXPIRED_FREE, 2, false, expired, [activate]],
  [SessionStatus.EXPIRED_FREE, activatingId, false, undefined, []],
  [SessionStatus.NOT_ACTIVE, 2, false, expired, [activate]],
  [SessionStatus.EXPIRED_REQUIRED_ADMIN, 2, false, expired, [activate]],
  [
    SessionStatus.EXPIRED_FREE,
    2,
    true,
    expired,
    [addNotification({text: UNAVAILABLE_ACTION_MESSAGE})],
  ],
  [SessionStatus.PENDING, 2, false, 'Request to activate has been already sent.', []],
  [SessionStatus.GUEST_EXPIRED, 2, false, 'Roof is currently locked', []],
])('a tap on a session that is "%s" (%s), offline: %s', (status, id, isOffline, title, put) => {
  expect(tap(id, status, isOffline)).toEqual({put, title});
});
