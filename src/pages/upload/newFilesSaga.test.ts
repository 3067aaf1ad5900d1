/*
 * Checks how new files get from the camera or the picker into the queue and on to the upload. Each
 * test starts the saga in a store of its own, dispatches what the app would, and moves a fake
 * clock past the search for the position. The results are read from the states, from the
 * dispatched actions or from the queue at the end.
 */
import {disconnect, reconnect} from '@/core/actions/appActions';
import {tenantLoginSuccess} from '@/core/actions/loginActions';
import {
  prepareNewMediaFile,
  uploadFileToSession,
  uploadMediaFiles,
} from '@/core/actions/pageActions';
import {startProcessingPagesQueue, startSynchronization} from '@/core/actions/queueActions';
import {getGeolocation} from '@/core/files/position';
import type {NewMediaFile} from '@/core/records/page';
import {startStore} from '@/testing/startStore';
import {newFilesSaga} from './newFilesSaga';

jest.mock('@/core/files/position', () => ({getGeolocation: jest.fn(async () => null)}));
// Files count as found and kept where they are, so no test touches a disk.
jest.mock('@/core/files/temporaryMedia', () => ({
  findCaptured: async (path: string) => path,
  keepForUpload: async (path: string) => ({path, isDiskFull: false}),
}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({}));

const photo = (path: string, more = {}) => ({path, isNewFile: false, ...more}) as NewMediaFile;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('prepares all picked photos in one step, and keeps them when the network is gone', async () => {
  const store = startStore({workflows: [newFilesSaga]});
  // Keeps each distinct pair once, in order of appearance: photos still in preparation, then all
  // in the queue.
  const seen = new Set<string>();
  store.subscribe(() => {
    const {pagesQueue} = store.getState().session.queues;
    const preparing = pagesQueue.filter(({preparingRun}) => preparingRun);
    seen.add([preparing, pagesQueue].map(({length}) => length).join(' '));
  });
  store.dispatch(uploadMediaFiles(['a.jpg', 'b.jpg', 'c.jpg'].map(path => photo(path))));
  await jest.advanceTimersByTimeAsync(200);
  // From "3 3" straight to "0 3": finishing them one by one would show "2 3" in between. The last
  // 3 also shows that the photos stay queued, though the store never went online.
  expect([...seen]).toEqual(['0 0', '1 1', '2 2', '3 3', '0 3']);
});

// Each row gives the action, the length of the search in milliseconds and whether the upload is
// hidden. A search of 500 leaves it visible and one of 4000 hides it, while a late film is hidden
// even after 500.
it.each([
  ['a photo', prepareNewMediaFile(photo('a.jpg')), 500, false],
  [
    'a photo that the search for satellites held back',
    prepareNewMediaFile(photo('a.jpg')),
    4000,
    true,
  ],
  ['picked photos that it held back', uploadMediaFiles([photo('a.jpg')]), 4000, true],
  ['films that the phone gave late', uploadMediaFiles([photo('a.mp4', {isLate: true})]), 500, true],
])(
  'shows the upload of %s only while its user may still wait for it',
  async (_, taken, search, isHidden) => {
    jest
      .mocked(getGeolocation)
      .mockImplementation(() => new Promise(resolve => setTimeout(() => resolve(null), search)));
    const {dispatch, seen} = startStore({workflows: [newFilesSaga]});
    dispatch(reconnect());
    dispatch(taken);
    // A little longer than the search, so that the run has begun by then.
    await jest.advanceTimersByTimeAsync(search + 100);
    // Comparing the whole list also proves that just one run was started.
    expect(
      seen.flatMap(action => (startSynchronization.match(action) ? action.payload : [])),
    ).toEqual([{isHidden}]);
    // The run ends, and the next test has its own.
    dispatch(disconnect());
  },
);

it('sends a photo for a call also while a run is busy, but not before its user goes online', async () => {
  const {dispatch, types} = startStore({workflows: [newFilesSaga]});
  const take = async () => {
    dispatch(prepareNewMediaFile(photo('a.jpg', {isSnapshot: true})));
    await jest.advanceTimersByTimeAsync(11_000);
    return types().filter(type => type === uploadFileToSession.type).length;
  };
  // Eleven seconds offline send nothing, so waiting alone doesn't start the upload.
  expect(await take()).toBe(0);
  dispatch(reconnect());
  // Marks a run as busy before the second photo is taken.
  dispatch(startProcessingPagesQueue());
  expect(await take()).toBe(1);
});

it.each([
  {name: 'a photo that was just taken', isNewFile: true, waiting: 1},
  {name: 'one that an older version has queued already', isNewFile: false, waiting: 0},
])('takes in $name $waiting times, however often the app starts', async ({isNewFile, waiting}) => {
  // The store begins with a captured file, as if the app had ended before taking it in.
  const {dispatch, getState} = startStore({
    workflows: [newFilesSaga],
    state: {session: {capture: photo('a.jpg', {isNewFile})}},
  });
  // Two logins stand for two starts. The first has to clear the capture, or the second would queue
  // the photo again.
  for (let starts = 0; starts < 2; starts++) {
    dispatch(tenantLoginSuccess({} as never));
    await jest.advanceTimersByTimeAsync(200);
  }
  const {queues, capture} = getState().session;
  expect(queues.pagesQueue).toHaveLength(waiting);
  expect(capture).toBeNull();
});
