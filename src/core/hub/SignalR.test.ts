import {appInfo} from '@/platform/appInfo';
import {connections, starts} from './fakeHub';
import {SignalR} from './SignalR';
import {SignalRHttpClient} from './SignalRHttpClient';
import {signalrEvents} from './signalrEvents';

jest.mock('@/platform/appInfo', () => ({appInfo: {system: 'android'}}));

jest.mock('@microsoft/signalr', () => require('./fakeHub'));

const refreshAccessToken = jest.fn(async () => 'new');

const createHub = () =>
  new SignalR(
    new SignalRHttpClient(),
    {get: async () => ({apiHost: 'https://api.example'}) as never},
    {getAccessToken: async () => 'token', refreshAccessToken},
  );

const refusal = () => {
  const start = Promise.reject(new Error('refused'));
  start.catch(() => undefined);
  return start;
};

beforeEach(() => {
  starts.length = 0;
  connections.length = 0;
  refreshAccessToken.mockClear();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => jest.restoreAllMocks());

it.each([
  {refusals: 0, retries: undefined, connections: 1, refreshes: 0, isConnected: true},
  {refusals: 1, retries: undefined, connections: 2, refreshes: 1, isConnected: true},
  {refusals: 2, retries: undefined, connections: 2, refreshes: 1, isConnected: false},
  {refusals: 1, retries: 0, connections: 1, refreshes: 0, isConnected: false},
])('$refusals refusals with $retries retries end connected: $isConnected', async expected => {
  starts.push(...Array.from({length: expected.refusals}, refusal));
  const isConnected = await createHub()
    .init('acme', expected.retries)
    .then(
      () => true,
      () => false,
    );
  expect(isConnected).toBe(expected.isConnected);
  expect(connections).toHaveLength(expected.connections);
  expect(refreshAccessToken).toHaveBeenCalledTimes(expected.refreshes);
});

it('a new connection ends the old one and takes over who listened to it', async () => {
  const hub = createHub();
  const heard: string[] = [];
  hub.on(signalrEvents.onChatMessage, () => heard.push('before any connection'));
  await hub.init('acme');
  hub.on(signalrEvents.onChatMessage, text => heard.push(text));
  hub.onReconnected(() => heard.push('reconnected'));
  hub.onclose(() => heard.push('closed'));
  await hub.init('acme');

  const [first, second] = connections;
  expect(first.isStopped).toBe(true);
  first.send('onChatMessage', 'from the old one');
  second.send('onChatMessage', 'hello');
  first.report('reconnected');
  second.report('reconnected');
  expect(heard).toEqual(['hello', 'reconnected']);

  second.report('close');
  expect(heard.at(-1)).toBe('closed');
});

it('nobody listens any more after a disconnect', async () => {
  const hub = createHub();
  const listener = jest.fn();
  await hub.init('acme');
  hub.on(signalrEvents.onMediaFolderAdded, listener);
  hub.onReconnecting(listener);
  hub.onclose(listener);
  await hub.disconnect();
  await hub.disconnect();
  await hub.init('acme');
  connections[1].send('onSessionFolderAdded');
  connections[1].report('reconnecting');
  expect(listener).not.toHaveBeenCalled();
});

it('a log-out while the hub connects is not followed by another try', async () => {
  const hub = createHub();
  let fail = (_: Error) => {};
  starts.push(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  const connecting = hub.init('acme');
  while (connections.length === 0) {
    await new Promise(resolve => setTimeout(resolve));
  }
  await hub.disconnect();
  fail(new Error('stopped'));
  await expect(connecting).rejects.toThrow('stopped');
  expect(connections).toHaveLength(1);
});

it('a connect from before a short loss of the network does not end the next one', async () => {
  const hub = createHub();
  let endRefresh = (_: string) => {};
  refreshAccessToken.mockReturnValueOnce(
    new Promise(resolve => {
      endRefresh = resolve;
    }),
  );
  starts.push(refusal());
  const before = hub.init('acme');
  while (refreshAccessToken.mock.calls.length === 0) {
    await new Promise(resolve => setTimeout(resolve));
  }
  await hub.disconnect();
  const after = hub.init('acme');
  endRefresh('late');
  await expect(Promise.all([before, after])).resolves.toBeDefined();
  expect(connections).toHaveLength(2);
});

it('tries again with the old token when the identity server gives no answer', async () => {
  refreshAccessToken.mockRejectedValueOnce(new Error('no answer'));
  starts.push(refusal());
  await createHub().init('acme');
  expect(connections).toHaveLength(2);
});

it('a call that the hub cannot take stops nobody', async () => {
  expect(await createHub().joinContent(5, 7)).toBeUndefined();
  expect(console.warn).toHaveBeenCalledWith('SignalR invoke fail:5,7');
});

it('speaks as the hub expects it', async () => {
  const hub = createHub();
  await hub.init('acme');
  await hub.joinMedia(5, 7);
  appInfo.system = 'ios';
  await hub.joinMedia(5, 7);
  await hub.updateZoomingValue(5, 7, 2.5, 800);
  await hub.notifyMobileUserKicked(7, 5);
  await hub.pageAdded(5, [1, 2]);
  expect(connections[0].invocations).toEqual([
    ['JoinMedia', 5, 7, 2],
    ['JoinMedia', 5, 7, 3],
    ['UpdateZoomingValue', 5, 7, 250, 800],
    ['NotifyMobileUserKicked', 7, 5],
    [
      'NotifyContent',
      5,
      {eventType: 100, message: 'A new page has been added.', contentId: 5, pageIds: [1, 2]},
    ],
  ]);
});
