/*
 * Checks what the wrapper adds to the official library, with a small fake in its place: cameras
 * that come back late, disposal that is refused, a connection's settings and lost lines. The
 * wrapper replaces methods on the track itself, so the tests that open a camera make a new
 * `mockCamera` first. `mockCall` is one object for all conferences.
 */
import {loadOfficialLibrary} from './official';
import type {ConferencingLibrary, JitsiLocalTrack} from './types';

const stop = jest.fn();
/**
 * Keeps the settings that the wrapper passes to the library's own constructor.
 */
const mockConnect = jest.fn();
const mockCall = {_iceRestarts: 0, _delayedIceFailed: {start: jest.fn()}, on: jest.fn()};
let mockCamera: {
  disposed: boolean;
  conference?: object | null;
  unmute(): Promise<void>;
  dispose(): Promise<void>;
  getTrack(): unknown;
};

// Jest lifts this above the imports and lets the factory reach outer variables whose names begin
// with `mock`. The factory runs when the library is first loaded inside a test, and by then they
// are set. `virtual` lets it work without the package installed.
jest.mock(
  'lib-jitsi-meet/dist/esm/JitsiMeetJS.js',
  () => ({
    __esModule: true,
    default: {
      init: () => undefined,
      JitsiConnection: class {
        constructor(...settings: unknown[]) {
          mockConnect(...settings);
        }
        initJitsiConference() {
          return mockCall;
        }
      },
      events: {
        conference: {
          TRACK_ADDED: 'added',
          CONNECTION_INTERRUPTED: 'interrupted',
          CONNECTION_RESTORED: 'restored',
        },
      },
      createLocalTracks: async () => [mockCamera],
      setLogLevel: () => undefined,
      logLevels: {},
    },
  }),
  {virtual: true},
);
// An empty object is enough: starting a conference only writes `resourceCreator` to it.
jest.mock('lib-jitsi-meet/dist/esm/JitsiConference.js', () => ({default: {}}), {virtual: true});

it.each([
  ['goes off when the call has ended meanwhile', true, 1],
  ['stays on in the call', false, 0],
])('a camera that comes back late %s', async (_, hasEnded, stops) => {
  stop.mockClear();
  mockCamera = {
    disposed: false,
    // In the first case the track is disposed of while the camera is still opening, so the wrapper
    // finds `disposed` set once this returns and stops the device.
    unmute: async () => {
      mockCamera.disposed = hasEnded;
    },
    dispose: async () => undefined,
    getTrack: () => ({stop}),
  };
  const library = await loadOfficialLibrary();
  const [track] = (await library?.createLocalTracks({devices: ['video']})) ?? [];
  await (track as JitsiLocalTrack).unmute();
  expect(stop).toHaveBeenCalledTimes(stops);
});

it('a camera goes off though its call refuses to let go of it', async () => {
  mockCamera = {
    disposed: false,
    conference: {},
    unmute: async () => undefined,
    // Refuses as long as `conference` is set. The wrapper catches the first refusal, clears that
    // field and asks again, so the second attempt gets through.
    dispose: async () => {
      if (mockCamera.conference) {
        throw new Error('The queue has been stopped');
      }
      mockCamera.disposed = true;
    },
    getTrack: () => undefined,
  };
  const library = await loadOfficialLibrary();
  const [track] = (await library?.createLocalTracks({devices: ['video']})) ?? [];
  await track.dispose();
  expect(mockCamera.disposed).toBe(true);
});

it.each([
  ['the default bridge', 'default.example', 'https://default.example/request'],
  ["a session's own bridge", 'own.example', undefined],
])('a call over %s asks that one for its room', async (_, domain, conferenceRequestUrl) => {
  const library = await loadOfficialLibrary();
  // The wrapper keeps these settings and puts each connection's options over them. The request
  // address survives only when both name the same domain; `p2p` survives in both cases.
  library?.init({
    hosts: {domain: 'default.example'},
    conferenceRequestUrl: 'https://default.example/request',
    p2p: {enabled: true},
  });
  const bosh = `https://${domain}/http-bind`;
  new (library as ConferencingLibrary).JitsiConnection('app', null, {bosh, hosts: {domain}});
  // The latest connection's settings, whatever earlier tests have recorded.
  const [, , options] = mockConnect.mock.lastCall ?? [];
  expect(options).toMatchObject({serviceUrl: bosh, hosts: {domain}, p2p: {enabled: true}});
  expect(options.conferenceRequestUrl).toBe(conferenceRequestUrl);
});

describe('a call’s line', () => {
  // Takes the listener that was added last. Each conference puts its own listeners on the same
  // mock, and older ones would work with the timer of an earlier conference.
  const happens = (event: string) =>
    mockCall.on.mock.calls.findLast(([name]) => name === event)?.[1]();

  beforeEach(async () => {
    const library = (await loadOfficialLibrary()) as ConferencingLibrary;
    new library.JitsiConnection('app', null, {}).initJitsiConference('5', {nick: '7'});
  });

  it('doesn’t count among the three that a call may lose once it has come back', () => {
    mockCall._iceRestarts = 3;
    happens('restored');
    expect(mockCall._iceRestarts).toBe(0);
  });

  it.each([
    ['stays lost', [], 1],
    ['comes back', ['restored'], 0],
  ])('is asked for again only when it %s', (_what, events, times) => {
    // Must come before the interruption, or the wrapper would start a real timer.
    jest.useFakeTimers();
    mockCall._delayedIceFailed.start.mockClear();
    ['interrupted', ...events].forEach(happens);
    // Beyond the 100 seconds that the wrapper waits before it asks for a new line.
    jest.advanceTimersByTime(120_000);
    expect(mockCall._delayedIceFailed.start).toHaveBeenCalledTimes(times);
    jest.useRealTimers();
  });
});
