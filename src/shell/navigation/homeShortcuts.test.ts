/*
 * Checks where the shortcuts to a chat, a form and a media page lead: when a second one follows at
 * once, when the session or the form can't be had, and without a network. The real request
 * watcher, session saga and main page saga run on a test store, while the API, the navigation and
 * the platform modules are mocked. Each test dispatches shortcuts, lets fake time pass with
 * settle, and then reads the state, the notices and the calls to the navigation mocks.
 */
import {takeEvery} from 'typed-redux-saga';
import {setOfflineModeRequest} from '@/core/actions/appActions';
import * as session from '@/core/actions/sessionActions';
import {apiFetch} from '@/core/api/apiFetch';
import {watchRequest} from '@/core/api/requestWatcher';
import {navigateToRoute, resetStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {mainPageSaga} from '@/home/mainPageSaga';
import {navigateToChat, navigateToForm} from '@/home/shortcutActions';
import {navigateToMediaPage} from '@/pages/allMedia/openedMedia/navigateToMediaPage';
import {sessionSaga} from '@/session/sessionSaga';
import {startStore} from '@/testing/startStore';

// Jest lifts these calls above the imports, so the sagas get the mocks although their imports
// stand first.
jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/navigation/navigationService', () => ({
  navigateToRoute: jest.fn(),
  resetStack: jest.fn(),
}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: () => 'me'},
  signalR: {joinContent: jest.fn(), leaveContent: jest.fn()},
}));
jest.mock('@/forms/list/updateFormsData', () => ({updateFormsData: function* () {}}));
jest.mock('@/prerequisites/checkAppPrerequisites', () => ({checkPrivacyPolicy: function* () {}}));
jest.mock('@/core/permissions/devicePermissions', () => ({}));
jest.mock('@/platform/crashReports', () => ({
  crashReports: {log: jest.fn(), recordError: jest.fn()},
}));
jest.mock('@/platform/files', () => ({files: {exists: async () => false}}));

/**
 * Each shortcut has its own content id, so the id in the state tells which of them won.
 */
const [chat, form, page] = [
  navigateToChat({contentId: 5, chatRoomId: 12}),
  navigateToForm({contentId: 6, contentFormId: 61}),
  navigateToMediaPage({contentId: 7, pageId: 71, folderId: 72}),
];

/** The session whose record never comes. */
const BROKEN = 9;

const start = () => {
  const store = startStore({
    workflows: [
      watchRequest,
      sessionSaga,
      mainPageSaga,
      function* () {
        // The screens mount.
        yield* takeEvery(session.initSessionNavigation, function* () {
          // The answer comes in a later timer turn, so that a saga which waits for it after its
          // own dispatch can be listening by then. The delay also means that store has been
          // assigned when the callback reads it.
          setTimeout(() => store.dispatch(session.sessionNavigationInited()));
        });
      },
    ],
    state: {
      forms: {formList: {list: [{contentFormId: 61, formName: 'Roof', formViewMode: 0}]}} as never,
    },
  });
  return store;
};

/**
 * The async variant lets promises settle between timers, so requests and delays that follow each
 * other all fit into these three seconds.
 */
const settle = () => jest.advanceTimersByTimeAsync(3000);

/** Where the user was led inside a session. */
const places = () =>
  [...jest.mocked(navigateToRoute).mock.calls, ...jest.mocked(resetStack).mock.calls]
    .map(([route]) => route)
    .filter(route => route.startsWith('Session/'));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(apiFetch).mockImplementation(async ({data: {url}}) => {
    // The id is the last part of the path: a URL ending in "/6" gives 6 and a record with Id 6,
    // one ending in "/9" throws. An ending that isn't a number gives NaN, which doesn't equal
    // BROKEN, so it is still answered.
    const id = Number(url.split('/').pop());
    if (id === BROKEN) {
      throw new Error('500');
    }
    const record = {Id: id, Description: `Session ${id}`, Owner: {Id: 7}, Users: []};
    const data = url.includes('getpartialcontent')
      ? record
      : url.includes('/session/')
        ? {Permissions: []}
        : [];
    return {status: 200, data} as never;
  });
});
afterEach(() => jest.useRealTimers());

// In the last case both shortcuts lead to a form, so the route can't tell them apart; there the
// content id, 5 against 6, decides.
it.each([
  {first: chat, second: form, place: routes.Forms},
  {first: form, second: page, place: routes.Pages},
  {first: page, second: chat, place: routes.Chat},
  {
    first: form,
    second: navigateToForm({...form.payload, contentId: 5}),
    place: routes.Forms,
  },
])('of two shortcuts only the later one leads anywhere: %#', async ({first, second, place}) => {
  const {dispatch, getState} = start();
  dispatch(first);
  // Its session is being opened.
  await jest.advanceTimersByTimeAsync(0);
  dispatch(second);
  await settle();
  expect(getState().session).toMatchObject({
    isOpened: true,
    content: {contentId: second.payload.contentId},
  });
  // Comparing the whole list also catches a first shortcut that still navigated, or a second one
  // that did so twice.
  expect(places()).toEqual([place]);
});

it('a session that does not open leads back, and a form that is gone leaves the user there', async () => {
  const {dispatch, notices} = start();
  dispatch(navigateToForm({contentId: BROKEN, contentFormId: 61}));
  await settle();
  expect(notices()).toContain("Can't open session");
  expect(navigateToRoute).toHaveBeenLastCalledWith(routes.AppOutsideSession);
  // The list in the store holds only form 61, so this session opens but form 62 isn't found.
  dispatch(navigateToForm({contentId: 6, contentFormId: 62}));
  await settle();
  expect(notices()).toContain("Can't find form in session");
  // The mocks aren't cleared between the two attempts, so this covers both.
  expect(places()).toEqual([]);
});

it('without a network only the page of the session on the phone opens', async () => {
  const {dispatch, notices} = start();
  dispatch(page);
  await settle();
  // Session 7 was opened while the network was there and is closed before going offline. That
  // makes it the one session that can be opened again below; session 5 was never opened.
  dispatch(session.closeSessionRequest());
  dispatch(setOfflineModeRequest());
  await settle();
  // Forgets the calls of the online part, which would spoil the check that nothing navigated. The
  // mocked answers stay in place.
  jest.clearAllMocks();
  dispatch(navigateToMediaPage({contentId: 5, pageId: 51, folderId: null}));
  await settle();
  expect(notices()).toEqual(["The session isn't available in offline mode"]);
  expect(navigateToRoute).not.toHaveBeenCalled();
  dispatch(page);
  await settle();
  expect(places()).toEqual([routes.Pages]);
});
