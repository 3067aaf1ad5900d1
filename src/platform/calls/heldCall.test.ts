import * as callScreen from 'expo-callkit-telecom';
import {AppState} from 'react-native';
import {showAlert} from '../alert';

jest.mock('../alert', () => ({showAlert: jest.fn()}));
jest.mock('../audio/audioMode', () => ({}));
jest.mock('expo-callkit-telecom', () => ({
  getActiveCallSession: jest.fn(async () => null),
  setHeld: jest.fn(async () => undefined),
  addSetHeldActionListener: jest.fn(),
  addOutgoingCallStartedListener: jest.fn(),
  addCallSessionRemovedListener: jest.fn(),
  addCallEndedListener: jest.fn(),
  addSetMutedActionListener: jest.fn(),
}));

it('offers a held call again to a user who stays in the app while the phone call ends', async () => {
  jest.useFakeTimers();
  AppState.currentState = 'active';
  await import('./phoneCalls');
  jest
    .mocked(callScreen.getActiveCallSession)
    .mockResolvedValue({id: 'a', isOnHold: true} as never);
  jest
    .mocked(callScreen.addSetHeldActionListener)
    .mock.calls[0][0]({id: 'a', isOnHold: true} as never);

  const press = (text: string) =>
    jest
      .mocked(showAlert)
      .mock.lastCall?.[2]?.find(button => button.text === text)
      ?.onPress?.();
  await jest.advanceTimersByTimeAsync(2000);
  press('Not now');
  await jest.advanceTimersByTimeAsync(59_000);
  expect(showAlert).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1000);
  press('Continue');
  expect(callScreen.setHeld).toHaveBeenCalledWith('a', false);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(showAlert).toHaveBeenCalledTimes(2);
});
