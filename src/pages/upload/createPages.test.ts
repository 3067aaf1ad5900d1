/*
 * Checks that an upload whose answer was lost makes no second page, and which failures leave a
 * deleted page's fate open. The workflows run in a store on a fake clock, and a mocked `apiFetch`
 * plays the service. The first test follows one photo through three runs; the second looks once
 * for the pages of a deleted one.
 */
import {addContentPageToState, resetContentPages} from '@/core/actions/pageActions';
import {addPageToPagesQueue} from '@/core/actions/queueActions';
import {
  ApiConnectionError,
  ApiServerError,
  ForbiddenApiError,
  SignInRefusedApiError,
} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import type {FakePage, NewMediaFile, ServerPage} from '@/core/records/page';
import {findWaitingPage} from '@/core/selectors/queuesSelectors';
import type {Workflow} from '@/core/store/workflows';
import {startStore} from '@/testing/startStore';
import {createPages, findMadePages} from './createPages';
import {fakePageGenerator} from './fakePageGenerator';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: jest.fn()}}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const address = 'https://media.example/a.jpg';

/**
 * A new store for each call, so that no queue or page list is carried from one case to the next.
 */
const start = () => {
  const store = startStore();
  /** Gives what the workflow gives, or its failure. */
  const run = async <Result>(workflow: Workflow): Promise<Result> => {
    let end: unknown;
    store.run(function* () {
      try {
        end = yield* workflow();
      } catch (thrown) {
        // A failure is handed back as a value, so the tests can match its fields as they would a
        // result.
        end = thrown;
      }
    });
    // Lets waits between tries pass. It also moves the clock: every run costs five seconds, which
    // counts towards the age of a sent request.
    await jest.advanceTimersByTimeAsync(5000);
    return end as Result;
  };
  return {...store, run};
};

it('looks for a page without an answer only among those made since its photo was taken', async () => {
  const {dispatch, getState, run} = start();
  const earlier = {Id: 40, Owner: {Id: 7}} as ServerPage;
  const asked: string[] = [];
  // Only the first request fails, with a lost connection, which leaves open whether the page was
  // made. From then on the list holds page 40 alone, and a post makes page 41.
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    asked.push(`${data.method} ${data.url}`);
    if (asked.length === 1) {
      throw new ApiConnectionError();
    }
    return {status: 200, data: data.method === 'post' ? {Id: 41} : [earlier]};
  }) as typeof apiFetch);

  // Has to come before the photo is generated, which notes 40 as the newest id. After the reset
  // below, only the photo still knows it.
  dispatch(addContentPageToState(earlier));
  const file = {path: 'a.jpg', contentId: 101} as NewMediaFile;
  const photo = await run<FakePage>(() => fakePageGenerator(file));
  dispatch(addPageToPagesQueue(photo));
  // Another session is opened, or the user has to sign in again.
  dispatch(resetContentPages());
  // Reads the page from the queue each time, because the first run writes the address and the time
  // of sending there.
  const send = () =>
    run(function* () {
      return yield* createPages(findWaitingPage(getState(), photo.pageId) as FakePage, address);
    });
  const look = 'get /api/pages/bycontent/101';
  expect(await send()).toMatchObject({isUploadPostponed: true});
  // The next run comes while a slow service may still be at work.
  expect(await send()).toMatchObject({isUploadPostponed: true});
  // One post over both runs: a second one now could make the page twice.
  expect(asked).toEqual(['post /api/pages', look, look]);
  // The third run begins thirty seconds after the first. It looks once more, finds nothing above
  // id 40 and posts again.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await send()).toEqual([{Id: 41}]);
  expect(asked.slice(3)).toEqual([look, 'post /api/pages']);
});

it.each([
  {failure: new SignInRefusedApiError(), isKept: true},
  {failure: new ApiServerError(503), isKept: true},
  {failure: new ForbiddenApiError('No access'), isKept: false},
])('keeps a deletion that can succeed later: $failure.name', async ({failure, isKept}) => {
  jest.mocked(apiFetch).mockRejectedValue(failure);
  // The address says that it was sent, and without `sentAt` the time counts as 0, long past.
  const deleted = {pageId: 5, contentId: 101, createdOn: '', blobAddress: address} as FakePage;
  const end = await start().run(() => findMadePages(deleted));
  expect(end).toEqual(isKept ? expect.objectContaining({isUploadPostponed: true}) : undefined);
});
