import {loadOfficialLibrary} from './official';
import type {JitsiLocalTrack} from './types';

const stop = jest.fn();
let mockCamera: {disposed: boolean; unmute(): Promise<void>; getTrack(): unknown};

jest.mock(
  'lib-jitsi-meet/dist/esm/JitsiMeetJS.js',
  () => ({
    __esModule: true,
    default: {
      JitsiConnection: class {},
      createLocalTracks: async () => [mockCamera],
      setLogLevel: () => undefined,
      logLevels: {},
    },
  }),
  {virtual: true},
);
jest.mock('lib-jitsi-meet/dist/esm/JitsiConference.js', () => ({}), {virtual: true});

it.each([
  ['goes off when the call has ended meanwhile', true, 1],
  ['stays on in the call', false, 0],
])('a camera that comes back late %s', async (_, hasEnded, stops) => {
  stop.mockClear();
  mockCamera = {
    disposed: false,
    unmute: async () => {
      mockCamera.disposed = hasEnded;
    },
    getTrack: () => ({stop}),
  };
  const library = await loadOfficialLibrary();
  const [track] = (await library?.createLocalTracks({devices: ['video']})) ?? [];
  await (track as JitsiLocalTrack).unmute();
  expect(stop).toHaveBeenCalledTimes(stops);
});
