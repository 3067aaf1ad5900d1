/*
 * Sends pushes through the background task and watches whether the phone rings. The service's
 * answer is held back until a test gives it, so that something can happen between question and
 * answer. Call ids must be fresh for each test, because the notification service remembers them
 * for as long as the module lives.
 */
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {authService} from '@/core/services';
import {calls} from '@/platform/calls';
import {handleVoipNotificationTask} from './voipBackgroundTasks';

jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/permissions/devicePermissions', () => ({
  checkVoipNotificationPermission: async () => true,
}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: jest.fn(), getTenantSubdomain: jest.fn()},
}));

let caller: symbol;
/**
 * Set only once apiFetch has been called; calling it settles the question that is pending.
 */
let answer: (isRunning: boolean) => void;
let count = 0;
/** A run of the app remembers the ids of its calls. */
let CallUUID: string;

beforeEach(() => {
  jest.clearAllMocks();
  count += 1;
  // The capital letter is on purpose: the call must ring under its id in small letters.
  CallUUID = `A${count}`;
  // Symbols are equal only to themselves, so a new one stands for another signed-in user.
  caller = Symbol('Ann');
  jest.mocked(authService.getCaller).mockImplementation(() => caller);
  jest.mocked(authService.getTenantSubdomain).mockResolvedValue('highroof');
  jest.mocked(apiFetch).mockImplementation(
    () =>
      new Promise(resolve => {
        answer = isRunning =>
          resolve({status: 200, data: {InPresentationMode: isRunning}} as never);
      }),
  );
});

const push = (data: Record<string, string> = {}) =>
  handleVoipNotificationTask({
    data: {Type: 'IncomingCall', CallUUID, ContentId: '103', ContentName: 'Roof', ...data},
  } as never);
/**
 * Takes the same path as a push, but with the type that stops the ringing.
 */
const withdraw = () => push({Type: 'CancelIncomingCall', CallUUID: CallUUID.toUpperCase()});
/**
 * A timer runs after the promises that are ready, so by then the service has asked and answer
 * belongs to this test.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

it('rings once, and asks no longer than three seconds whether the call still runs', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(apiFetch).mockRejectedValue(new ApiConnectionError());
  // The second push finds the id already known and returns before it asks.
  await Promise.all([push(), push()]);
  expect(jest.mocked(calls.ring).mock.calls).toMatchObject([[{callId: CallUUID.toLowerCase()}]]);
  expect(apiFetch).toHaveBeenCalledWith({data: expect.objectContaining({timeLimit: 3000})});
});

it.each([
  ['is over', () => answer(false)],
  [
    'was withdrawn meanwhile',
    async () => {
      await withdraw();
      answer(true);
    },
  ],
  [
    'is for somebody who has left meanwhile',
    () => {
      // The service noted the caller when the push came and compares again after the answer.
      caller = Symbol('Ben');
      answer(true);
    },
  ],
])('stays silent for a call that %s', async (_, happen) => {
  const pushed = push();
  await settle();
  await happen();
  await pushed;
  expect(calls.ring).not.toHaveBeenCalled();
});

it('asks nobody about a call that can’t ring', async () => {
  await push({ContentId: ''});
  await withdraw();
  // The withdrawal came first, so its late call is known already and stays silent.
  await push();
  jest.mocked(authService.getTenantSubdomain).mockResolvedValue(null);
  // Needs an id of its own: the usual one is withdrawn by now and would end the run before the
  // tenant is looked up.
  await push({CallUUID: 'nobody-is-signed-in'});
  expect(apiFetch).not.toHaveBeenCalled();
  expect(calls.ring).not.toHaveBeenCalled();
});
