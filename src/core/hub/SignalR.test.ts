import {appInfo} from '@/platform/appInfo';
import {connections, starts} from '@/testing/fakeHub';
import {SignalR} from './SignalR';
import {SignalRHttpClient} from './SignalRHttpClient';
import {signalrEvents} from './signalrEvents';

jest.mock('@/platform/appInfo', () => ({appInfo: {system: 'android'}}));

jest.mock('@microsoft/signalr', () => require('@/testing/fakeHub'));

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

it('who asks for a connection gets the one that was made ahead, once', async () => {
  const hub = createHub();
  hub.connectAhead('acme');
  await hub.init('acme');
  expect(connections).toHaveLength(1);
  await hub.init('acme');
  expect(connections).toHaveLength(2);

  hub.connectAhead('acme');
  await hub.init('other');
  expect(connections).toHaveLength(3);
  await hub.forgetAhead();
  expect(connections.at(-1)?.isStopped).toBe(false);
  hub.connectAhead('acme');
  await new Promise(setImmediate);
  await hub.forgetAhead();
  expect(connections.at(-1)?.isStopped).toBe(true);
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

it('after a disconnect only those hear the next connection who still listen to events', async () => {
  const hub = createHub();
  const heard: string[] = [];
  const leave = () => heard.push('left');
  const listener = jest.fn();
  await hub.init('acme');
  hub.on(signalrEvents.onMediaFolderAdded, () => heard.push('frozen'));
  hub.on(signalrEvents.onMediaFolderAdded, leave);
  hub.onReconnecting(listener);
  hub.onclose(listener);
  await hub.disconnect();
  await hub.disconnect();
  hub.off(signalrEvents.onMediaFolderAdded, leave);
  await hub.init('acme');
  connections[1].send('onSessionFolderAdded');
  connections[1].report('reconnecting');
  expect(heard).toEqual(['frozen']);
  expect(listener).not.toHaveBeenCalled();
});

it('a log-out waits for no hub that is still connecting, and no other try follows', async () => {
  const hub = createHub();
  let fail = (_: Error) => {};
  const start = new Promise<void>((_, reject) => {
    fail = reject;
  });
  starts.push(start);
  const connecting = hub.init('acme');
  while (connections.length === 0) {
    await new Promise(resolve => setTimeout(resolve));
  }
  // The hub library stops a connection only once its start has ended.
  connections[0].stop = () => start;
  await hub.disconnect();
  await expect(connecting).rejects.toThrow('no longer wanted');
  fail(new Error('stopped'));
  await new Promise(resolve => setTimeout(resolve));
  expect(connections).toHaveLength(1);
});

it('a connect that a newer one overtakes ends as the newer one', async () => {
  const hub = createHub();
  starts.push(new Promise(() => undefined));
  const overtaken = hub.init('acme');
  while (connections.length === 0) {
    await new Promise(resolve => setTimeout(resolve));
  }
  await hub.init('acme');
  await expect(overtaken).resolves.toBeUndefined();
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

it('tells what the hub missed in its order once it is back, and a refusal only once', async () => {
  const hub = createHub();
  await hub.init('acme');
  const [connection] = connections;
  const told = () => connection.invocations.splice(0).map(([method]) => method);
  const turn = () => new Promise(setImmediate);
  connection.refused = ['RemoveUserFromContent'];
  hub.removeUserFromContent(5, 7);
  await turn();
  expect(told()).toEqual(['RemoveUserFromContent']);

  connection.state = 'Reconnecting';
  hub.attachForm(5, 1);
  await turn();
  connection.state = 'Connected';
  hub.detachForm(5, 1);
  await turn();
  expect(told()).toEqual([]);
  hub.tellAgain();
  hub.pageAdded(5, [1]);
  expect(told()).toEqual(['AttachForm', 'DetachForm', 'NotifyContent']);

  connection.state = 'Reconnecting';
  hub.attachForm(5, 1);
  await hub.disconnect();
  await turn();
  await hub.init('other');
  hub.tellAgain();
  expect(connections[1].invocations).toEqual([]);
});
