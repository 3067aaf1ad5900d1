/*
 * Runs the hook against a small store, with the request and the alert dialog mocked. `alertHost`
 * renders the hook and calls what it returns, `confirm` presses "Yes" in the dialog that was asked
 * for, and the reducer collects the notification texts for the tests to compare.
 */
import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {useAlertHost} from './useAlertHost';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

/**
 * Shared by the tests, so it has to be emptied before each one.
 */
const notices: unknown[] = [];

/**
 * The state holds just the settings these tests need and never changes; the reducer serves only to
 * catch notifications.
 */
const alertHost = (isOffline = false) => {
  const state = {appSettings: {offlineMode: {isOffline}, tenantSettings: {}}};
  const store = configureStore({
    reducer: (current = state, {type, payload}: {type: string; payload?: {text: string}}) => {
      if (type === 'ADD_NOTIFICATION') {
        notices.push(payload?.text);
      }
      return current;
    },
  });
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>{children}</Provider>
  );
  renderHook(() => useAlertHost(7), {wrapper}).result.current();
};

/**
 * Takes the buttons from the third argument of the last `showAlert` call. The async `act` waits
 * for the handler's promise, so the notification is there when the test goes on. With no dialog
 * shown it does nothing.
 */
const confirm = () =>
  act(async () =>
    jest
      .mocked(showAlert)
      .mock.lastCall?.[2]?.find(({text}) => text === 'Yes')
      ?.onPress?.(),
  );

beforeEach(() => {
  // Clears the recorded calls but not the mocked answers, so a test that reaches the request sets
  // its own.
  jest.clearAllMocks();
  notices.length = 0;
});

it('asks the host only after a "Yes"', async () => {
  jest.mocked(apiFetch).mockResolvedValue({status: 200, data: null});
  alertHost();
  expect(apiFetch).not.toHaveBeenCalled();
  await confirm();
  expect(jest.mocked(apiFetch).mock.lastCall?.[0].data.params).toEqual({contentId: 7});
  expect(notices).toEqual(['The host has been alerted']);
});

const Message = 'Nobody there';
const Details = 'Try again at 8';
/**
 * The service's error sits under `Error` in the response data, where the hook looks for it.
 */
const refusal = (error: object) => new ApiError(undefined, 400, {Error: error});

// Details count only beside a message; alone they give the default text, just as a lost connection
// does.
it.each([
  {
    reason: 'message and details',
    failure: refusal({Message, Details}),
    text: `${Message}\n${Details}`,
  },
  {reason: 'a message', failure: refusal({Message}), text: Message},
  {reason: 'details alone', failure: refusal({Details}), text: APP_DEFAULT_ERROR_MESSAGE},
  {reason: 'no answer', failure: new ApiConnectionError(), text: APP_DEFAULT_ERROR_MESSAGE},
])('says why it failed: $reason', async ({failure, text}) => {
  jest.mocked(apiFetch).mockRejectedValue(failure);
  alertHost();
  await confirm();
  expect(notices).toEqual([text]);
});

// Exactly one notification is expected; its wording is left open.
it('says in offline mode that it needs the network, and asks nothing', () => {
  alertHost(true);
  expect(showAlert).not.toHaveBeenCalled();
  expect(notices).toHaveLength(1);
});
