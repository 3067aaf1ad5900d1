/*
 * Runs the chat notifications hook against a real store that holds just the current user, with the
 * service call replaced by promises the test settles by hand. That control over timing is the
 * point: the user can change, or the switch can be flipped again, while an answer is still
 * pending. The cases then check what the store holds after each answer.
 */
import {combineReducers, configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {currentUserReducer} from '@/auth/currentUserReducer';
import {updateUser} from '@/core/actions/loginActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {CurrentUser} from '@/core/records/currentUser';
import {useChatNotificationsSwitch} from './useChatNotificationsSwitch';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({error: jest.fn()}));

const user = {
  Id: 7,
  Name: 'Ann',
  NotificationsSettings: {ChatNotificationsEnabled: true},
} as CurrentUser;

/**
 * Builds a fresh store per test with notifications on, so the first flip records true as the saved
 * value.
 */
const start = () => {
  const store = configureStore({reducer: combineReducers({currentUser: currentUserReducer})});
  store.dispatch(updateUser(user));
  // One entry per request, in the order of the flips, so answers[1] belongs to the second flip.
  const answers: {succeed: () => void; fail: () => void}[] = [];
  jest.mocked(apiFetch).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        answers.push({
          succeed: () => resolve({status: 200, data: ''} as never),
          fail: () => reject(new Error('no answer')),
        });
      }),
  );
  const {result} = renderHook(useChatNotificationsSwitch, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  return {
    store,
    // The promise is dropped on purpose: awaiting it would hang, as the request settles only
    // through answer.
    flip: (isOn: boolean) => void result.current(isOn),
    // The async act lets the hook's code after its await finish before the test goes on.
    answer: (index: number, how: 'succeed' | 'fail') => act(async () => answers[index][how]()),
    isOn: () => store.getState().currentUser?.NotificationsSettings?.ChatNotificationsEnabled,
  };
};

it('takes back only its own change, and only for the same user', async () => {
  const {store, flip, answer, isOn} = start();
  flip(false);
  expect(isOn()).toBe(false);
  // The user is replaced while the request is pending: the failure must restore the setting to
  // true and still keep the new name.
  store.dispatch(updateUser({...user, Name: 'Ann B.', NotificationsSettings: null}));
  await answer(0, 'fail');
  expect(store.getState().currentUser).toEqual({...user, Name: 'Ann B.'});

  flip(false);
  // User 8 has false where the saved value is true, so only the comparison of ids keeps the late
  // failure from writing to the wrong user.
  const next = {...user, Id: 8, NotificationsSettings: {ChatNotificationsEnabled: false}};
  store.dispatch(updateUser(next));
  await answer(1, 'fail');
  expect(store.getState().currentUser).toEqual(next);
});

// Row two traced: saved starts as true, the first success makes it false, the second request
// fails, so the switch drops from true to false.
it.each([
  ['fail', 'fail', true],
  ['succeed', 'fail', false],
  ['fail', 'succeed', true],
] as const)('off: %s, on again: %s, ends on: %s', async (first, second, expected) => {
  const {flip, answer, isOn} = start();
  flip(false);
  flip(true);
  await answer(0, first);
  expect(isOn()).toBe(true);
  await answer(1, second);
  expect(isOn()).toBe(expected);
});
