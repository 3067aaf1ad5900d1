import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {resetAppData} from '@/core/actions/appActions';
import {syncBackupFormAnswersSetData} from '@/core/actions/backupActions';
import {getTenantSettingsSuccess, getUserSuccess} from '@/core/actions/loginActions';
import {addFilesSuccess} from '@/core/actions/pageActions';
import {initSessionSuccess, setContentInfo} from '@/core/actions/sessionActions';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {rootReducer} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import {useUnsentAnswers} from './useUnsentAnswers';

const mockNavigation = {addListener: jest.fn(() => () => undefined), dispatch: jest.fn()};

jest.mock('@react-navigation/native', () => ({useNavigation: () => mockNavigation}));
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

const start = () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({serializableCheck: false}),
  });
  const signIn = (Id: number) =>
    store.dispatch(getUserSuccess({response: {data: {Id, TenantId: 1}}} as never));
  signIn(11);
  store.dispatch(setContentInfo({contentId: 103}));
  const open = (contentFormId = 7) =>
    renderHook(() => useUnsentAnswers(contentFormId), {
      wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
    });
  /** What the screen shows when it is opened anew. */
  const found = (contentFormId?: number) => {
    const {result, unmount} = open(contentFormId);
    const texts = result.current.getAnswers().map(({Value}) => Value);
    unmount();
    return texts;
  };
  return {store, signIn, open, found};
};

const answer = (Value: string, FormControlId = 1) => ({FormControlId, Label: 'Roof', Value});

const press = (word: string) =>
  jest.mocked(showAlert).mockImplementation((_title, _text, buttons) => {
    buttons?.find(({text}) => text === word)?.onPress?.();
  });

const HOUR = 60 * 60 * 1000;

type Listening = [name: string, listener: (event: object) => void];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('keeps what is typed at each pause, and not with each letter', () => {
  const {store, open, found} = start();
  const {result} = open();
  const before = store.getState();
  act(() => result.current.set(answer('da')));
  act(() => result.current.set(answer('damp')));
  expect(store.getState()).toBe(before);
  act(() => jest.runAllTimers());
  expect([found(), found(8)]).toEqual([['damp'], []]);

  // An emptied text is none: the last submitted one stands there again.
  act(() => result.current.set(answer('')));
  act(() => jest.runAllTimers());
  expect(found()).toEqual([]);
});

it('gives answers back to their user alone after a lost sign-in', () => {
  const {store, signIn, open, found} = start();
  const {result, unmount} = open();
  act(() => result.current.set(answer('damp')));
  // The screen goes last.
  act(() => void store.dispatch(resetAppData()));
  unmount();
  const findAs = (userId: number) => {
    signIn(userId);
    store.dispatch(setContentInfo({contentId: 103}));
    return found();
  };
  expect([findAs(12), findAs(11)]).toEqual([[], ['damp']]);
});

it.each([
  {word: 'Leave', left: []},
  {word: 'Stay', left: ['damp']},
])('finds $left after "$word"', async ({word, left}) => {
  const {open, found} = start();
  const {result, unmount} = open();
  act(() => result.current.set(answer('damp')));
  press(word);
  expect(await mayLeaveSession()).toBe(word === 'Leave');
  unmount();
  expect(found()).toEqual(left);
});

it('shows nothing that was left behind on the screen that takes its place', async () => {
  const {store, open, found} = start();
  store.dispatch(initSessionSuccess({} as never));
  const {result} = open();
  act(() => result.current.set(answer('damp')));
  act(() => jest.runAllTimers());
  press('Leave');
  const next = new Promise(resolve => {
    mockNavigation.dispatch.mockImplementation(() => resolve(found()));
  });
  const [, beforeRemove] = mockNavigation.addListener.mock.lastCall as unknown as Listening;
  beforeRemove({preventDefault: () => undefined, data: {action: {type: 'RESET'}}});
  expect(await next).toEqual([]);
});

it.each([
  {isFormAnswerConfirmationEnabled: true, left: ['dry']},
  {isFormAnswerConfirmationEnabled: false, left: ['damp', 'dry']},
])('finds $left the next day (confirmed: $isFormAnswerConfirmationEnabled)', ({left, ...data}) => {
  const {store, open, found} = start();
  store.dispatch(getTenantSettingsSuccess({response: {data}} as never));
  const {result, unmount} = open();
  act(() => result.current.set(answer('damp')));
  act(() => jest.advanceTimersByTime(10 * HOUR));
  act(() => result.current.set(answer('dry', 2)));
  unmount();
  act(() => jest.advanceTimersByTime(10 * HOUR));
  expect(found()).toEqual(left);
});

it('follows its photo, which had another id while it waited for its upload', () => {
  const {store, open} = start();
  const {result, unmount} = open();
  act(() => result.current.set({...answer('damp'), pageId: -5}));
  unmount();
  const upload = {fakePageData: {pageId: -5}, newPageList: [{Id: 40, Owner: {}}]};
  store.dispatch(addFilesSuccess(upload as never));
  expect(open().result.current.getGiven(1)?.pageId).toBe(40);
});

it('finds nothing that was answered since on another device', () => {
  const {store, open, found} = start();
  const {result, unmount} = open();
  act(() => result.current.set(answer('da')));
  act(() => result.current.set(answer('dry', 2)));
  unmount();
  const submitted = [1, 2].map(controlId => ({
    answerId: `${controlId}_`,
    contentFormId: 7,
    createdOn: new Date(Date.now() + (controlId === 1 ? HOUR : -HOUR)).toISOString(),
  }));
  const dataState = {lastUpdate: null, data: submitted as never};
  store.dispatch(syncBackupFormAnswersSetData({contentId: 103, dataState}));
  expect(found()).toEqual(['dry']);
});

it('forgets what was submitted', () => {
  const {open, found} = start();
  const {result, unmount} = open();
  act(() => result.current.set(answer('damp')));
  act(() => jest.runAllTimers());
  act(() => result.current.clear());
  unmount();
  expect(found()).toEqual([]);
});
