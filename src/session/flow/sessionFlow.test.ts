import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {put, takeEvery} from 'typed-redux-saga';
import * as app from '@/core/actions/appActions';
import {
  addFilesSuccess,
  getContentMediaRequest,
  resetContentPages,
} from '@/core/actions/pageActions';
import * as session from '@/core/actions/sessionActions';
import {setContentUsers} from '@/core/actions/userActions';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {watchRequest} from '@/core/api/requestWatcher';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentUser} from '@/core/records/contentUser';
import {signalR} from '@/core/services';
import {rootReducer} from '@/core/store/rootReducer';
import {calls} from '@/platform/calls';
import {withSessionBack} from '../keptSession';
import {sessionSaga} from '../sessionSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/navigation/navigationService', () => ({
  navigateToRoute: jest.fn(),
  navigationRef: {getCurrentRoute: () => undefined},
}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: () => 'me'},
  signalR: {
    joinContent: jest.fn(),
    leaveContent: jest.fn(),
    joinMedia: jest.fn(),
    leaveMedia: jest.fn(),
  },
}));
let mockFormsFailure: Error | undefined;
jest.mock('@/forms/list/updateFormsData', () => ({
  updateFormsData: function* () {
    yield;
    if (mockFormsFailure) {
      throw mockFormsFailure;
    }
  },
}));
jest.mock('@/prerequisites/checkAppPrerequisites', () => ({checkPrivacyPolicy: function* () {}}));
jest.mock('@/core/permissions/devicePermissions', () => ({
  checkDeviceConferencePermissions: async () => true,
}));
jest.mock('@/platform/crashReports', () => ({
  crashReports: {log: jest.fn(), recordError: jest.fn()},
}));
jest.mock('@/platform/files', () => ({files: {exists: async () => false}}));

const nobodyAnswers = new Promise<never>(() => undefined);

/** What the service answers to a path that begins so; all else is answered with an empty list. */
let answers: Record<string, () => unknown>;
const recordOf = (Id: number) => ({Id, Description: `Session ${Id}`, Owner: {Id: 7}, Users: []});

/** Gives what answers the call when its time has come. */
const holdBack = (path: string) => {
  let answer = (_: unknown) => {};
  answers[path] = () =>
    new Promise(resolve => {
      answer = resolve;
    });
  return (data: unknown) => answer(data);
};

const start = (kept?: number) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const done: UnknownAction[] = [];
  const store = configureStore({
    preloadedState: {
      ...fresh,
      currentUser: {Id: 7, TenantId: 1} as never,
      appSettings: {
        ...fresh.appSettings,
        isLoggedIn: true,
        tenantSettings: {isVideoCallsEnabled: true},
      },
      session: {
        ...fresh.session,
        content: kept === undefined ? null : {contentId: kept, name: 'Kept', ownerId: 7},
        isInited: kept !== undefined,
      },
    },
    reducer: (state: typeof fresh = fresh, action: UnknownAction) => {
      done.push(action);
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(watchRequest);
  saga.run(sessionSaga);
  saga.run(function* () {
    // The screens mount.
    yield* takeEvery(session.initSessionNavigation, function* () {
      setTimeout(() => store.dispatch(session.sessionNavigationInited()));
    });
    // The features forget what they hold of the session.
    yield* takeEvery(session.resetCurrentContent, function* () {
      yield* put(resetContentPages());
    });
  });
  return {
    ...store,
    state: () => store.getState().session,
    types: () => done.map(({type}) => type),
    notices: () => done.filter(({type}) => type === 'ADD_NOTIFICATION').map(({payload}) => payload),
  };
};

const settle = (time = 50) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  answers = {
    '/api/contents/getpartialcontent/5': () => recordOf(5),
    '/api/contents/getpartialcontent/6': () => recordOf(6),
    '/api/permissions/session/': () => ({Permissions: [1]}),
    '/api/contentsharings/getreviewStatus/': () => 0,
  };
  jest.mocked(apiFetch).mockImplementation(async ({data: {url}}) => {
    const path = Object.keys(answers).find(start => url.startsWith(start));
    return {status: 200, data: path ? await answers[path]() : []} as never;
  });
});
afterEach(() => jest.useRealTimers());

it('opens a session, closes it and opens another one', async () => {
  const {dispatch, state} = start();
  dispatch(session.openSession({contentId: 5}));
  await settle();
  expect(state()).toMatchObject({isOpened: true, isInited: true, content: {name: 'Session 5'}});
  // While one is open, `openSession` is dropped.
  dispatch(session.openSession({contentId: 6}));
  await settle();
  expect(state().content?.contentId).toBe(5);
  dispatch(session.closeSessionRequest());
  await settle();
  expect(navigateToRoute).toHaveBeenLastCalledWith(routes.AppOutsideSession);
  dispatch(session.openSession({contentId: 6}));
  await settle();
  expect(state()).toMatchObject({isOpened: true, content: {contentId: 6}});
});

const record = '/api/contents/getpartialcontent/5';

it.each([
  ['is gone', record, () => Promise.reject(new ApiError('', 404)), "Session's not found"],
  [
    'is out of reach',
    '/api/',
    () => Promise.reject(new ApiConnectionError()),
    'Something went wrong. Please try later',
  ],
  ['has no forms', record, () => recordOf(5), 'Cannot update forms data'],
])('says why a session does not open that %s', async (_, path, answer, text) => {
  const {dispatch, notices, state} = start();
  mockFormsFailure = new Error('Cannot update forms data');
  answers[path] = answer;
  dispatch(session.openSession({contentId: 5}));
  await settle();
  mockFormsFailure = undefined;
  expect(notices()).toEqual([{text, duration: 5000}]);
  expect(state().isOpened).toBe(false);
});

it('a session that is gone is not taken from the phone, however slow the line', async () => {
  const {dispatch, notices, state} = start(5);
  answers[record] = () => Promise.reject(new ApiError('', 404));
  answers['/api/account/pingApi'] = () => nobodyAnswers;
  dispatch(session.openSession({contentId: 5}));
  await settle();
  expect(notices()).toEqual([{text: "Session's not found", duration: 5000}]);
  expect(state().isOpened).toBe(false);
});

it('joins a session while its data come, and again when the hub comes only then', async () => {
  const {dispatch, types} = start();
  const answerLate = holdBack('/api/contents/getpartialcontent/5');
  dispatch(session.openSession({contentId: 5}));
  await settle();
  expect(signalR.joinContent).toHaveBeenCalledTimes(1);
  dispatch(app.signalRConnectSuccess());
  await settle();
  expect(signalR.joinContent).toHaveBeenCalledTimes(2);
  answerLate(recordOf(5));
  await settle();
  // What others did before is in none of the answers that came before.
  expect(types().slice(types().indexOf(session.initSessionSuccess.type))).toContain(
    session.updateSessionDetails.type,
  );
  // In an open session the return online and the hub's own recovery see to that.
  dispatch(app.signalRConnectSuccess());
  await settle();
  expect(signalR.joinContent).toHaveBeenCalledTimes(2);
});

it.each([
  ['runs, also for who may start calls', true, false, routes.SessionPreCall, []],
  ['is over', false, false, routes.Session, [['a']]],
  ['the user has hung up meanwhile', true, true, routes.AppOutsideSession, [['a']]],
])('an answered call that %s', async (_, InPresentationMode, isHungUp, shown, ended) => {
  jest.mocked(calls.isOver).mockReturnValue(isHungUp);
  const {dispatch, notices} = start();
  answers['/api/permissions/session/'] = () => ({
    Permissions: [SessionPermission.JoinCall, SessionPermission.StartCalls],
  });
  answers['/api/contents/confirmpresenterstate/5'] = () => ({InPresentationMode});
  dispatch(session.openSession({contentId: 5, callUUID: 'a'}));
  await settle();
  expect(navigateToRoute).toHaveBeenLastCalledWith(shown);
  expect(jest.mocked(calls.end).mock.calls).toEqual(ended);
  expect(notices()).toEqual(InPresentationMode ? [] : [{text: 'The call has been ended'}]);
});

it('a close ends an opening, and late answers about it are nobody else’s', async () => {
  const {dispatch, state, types} = start();
  const answerLate = holdBack('/api/contents/getpartialcontent/5');
  dispatch(session.openSession({contentId: 5}));
  await settle();
  dispatch(session.closeSessionRequest({skipRedirect: true}));
  await settle();
  expect(types()).toContain(session.initSessionFailed.type);
  dispatch(session.openSession({contentId: 6}));
  await settle();
  answerLate(recordOf(5));
  await settle();
  expect(state()).toMatchObject({isOpened: true, content: {contentId: 6, name: 'Session 6'}});
});

it('a close ends although the hub is silent; who opens on its end stays in the session', async () => {
  const {dispatch, state} = start();
  jest.mocked(signalR.leaveContent).mockReturnValue(nobodyAnswers);
  dispatch(session.openSession({contentId: 5}));
  await settle();
  dispatch(session.closeSessionRequest());
  await settle(10_000);
  expect(state().isJoinedContent).toBe(false);
  dispatch(session.openSession({contentId: 6}));
  await settle(10_000);
  expect(navigateToRoute).toHaveBeenLastCalledWith(routes.Session);
  expect(state().isOpened).toBe(true);
});

it('a presenter leaves the session on the hub although the service is silent', async () => {
  const {dispatch} = start();
  answers['/api/contents/leavecontent'] = () => nobodyAnswers;
  dispatch(session.openSession({contentId: 5}));
  await settle();
  dispatch(session.setPresenter({presenterId: 7}));
  dispatch(session.joinSessionConference());
  dispatch(session.closeSessionRequest());
  await settle(10_000);
  expect(signalR.leaveContent).toHaveBeenCalledWith(5, 7);
});

it('who goes on with the call on another device takes nobody out of it', async () => {
  const {dispatch} = start();
  dispatch(session.openSession({contentId: 5}));
  await settle();
  dispatch(session.setPresenter({presenterId: 7}));
  dispatch(session.joinSessionConference());
  dispatch(session.closeSessionRequest({isInCallElsewhere: true}));
  await settle();
  expect(signalR.leaveContent).toHaveBeenCalledWith(5, 7);
  expect(signalR.leaveMedia).not.toHaveBeenCalled();
  const paths = jest.mocked(apiFetch).mock.calls.map(([{data}]) => data.url);
  expect(paths).not.toContain('/api/contents/leavecontent');
});

it('nobody waits alone in a call that the service doesn’t start', async () => {
  const {dispatch, notices} = start();
  answers['/api/contents/setpresenter'] = () => {
    throw new ApiConnectionError();
  };
  dispatch(session.openSession({contentId: 5}));
  await settle();
  dispatch(session.startConferenceAsPresentor());
  await settle();
  const text = "Can't connect to the video call. Please try later";
  expect(notices()).toEqual([expect.objectContaining({text})]);
  expect(signalR.leaveContent).toHaveBeenCalledWith(5, 7);
});

it('a screen left for a session that never came shows the app again', async () => {
  const {dispatch} = start();
  dispatch(session.closeSessionRequest({skipRedirect: true}));
  await settle(1_000);
  expect(navigateToRoute).not.toHaveBeenCalled();
  await settle(5_000);
  expect(navigateToRoute).toHaveBeenLastCalledWith(routes.AppOutsideSession);
});

it.each([
  ['of the kept session', 5, true, []],
  [
    'of another one',
    6,
    false,
    [{text: "The session isn't available in offline mode", duration: 5000}],
  ],
])('a network that goes during the opening %s', async (_, contentId, isOpened, notices) => {
  const opened = start(5);
  answers[`/api/contents/getpartialcontent/${contentId}`] = () => nobodyAnswers;
  opened.dispatch(session.openSession({contentId}));
  await settle();
  opened.dispatch(app.setOfflineModeSuccess({isLocked: false}));
  await settle();
  expect(opened.state().isOpened).toBe(isOpened);
  expect(opened.notices()).toEqual(notices);
});

it('a slow network opens a session in the end, a silent one tells the user', async () => {
  const {dispatch, state, notices} = start();
  const late = (answer: unknown) => () =>
    new Promise(resolve => setTimeout(() => resolve(answer), 40_000));
  answers['/api/invites/checkcontent/5'] = late({});
  answers['/api/contents/getpartialcontent/5'] = late(recordOf(5));
  dispatch(session.acceptSessionByContentId({contentId: 5}));
  await settle(81_000);
  expect(state().isOpened).toBe(true);
  dispatch(session.closeSessionRequest());
  await settle(10_000);
  answers['/api/contents/getpartialcontent/5'] = () => nobodyAnswers;
  dispatch(session.openSession({contentId: 5}));
  await settle(81_000);
  expect(state().isOpened).toBe(false);
  expect(notices()).toEqual([{text: "Session's not found", duration: 5000}]);
});

it.each([5, 6])('a failed try to open session %i leaves the kept one whole', async contentId => {
  const {dispatch, state, notices} = start(5);
  answers['/api/permissions/session/'] = () => {
    throw new ApiConnectionError();
  };
  answers['/api/contents/getpartialcontent/5'] = answers['/api/permissions/session/'];
  dispatch(session.acceptSessionByContentId({contentId}));
  await settle(5_000);
  expect(state()).toMatchObject({isInited: true, content: {name: 'Kept', ownerId: 7}});
  expect(notices()).toEqual([{text: "Session's not found", duration: 5000}]);
});

it('nothing of a session that loads gets into the one that lies on the phone', async () => {
  const {dispatch, getState} = start(5);
  dispatch(setContentUsers([{Id: 7}] as ContentUser[]));
  dispatch(getContentMediaRequest({contentId: 5}));
  await settle();
  const {session: kept, currentContentUsers, currentContentPages} = getState();
  const onPhone = {
    session: {content: kept.content, isInited: true},
    currentContentUsers,
    currentContentPages,
  };
  const answerLate = holdBack('/api/contents/getpartialcontent/6');
  dispatch(session.openSession({contentId: 6, contentName: 'Attic'}));
  await settle();
  expect(getState()).toMatchObject({session: {content: {name: 'Attic'}}, currentContentUsers: []});
  // What is on the disk, should the app end now.
  expect(withSessionBack(getState())).toMatchObject(onPhone);
  dispatch(session.closeSessionRequest());
  await settle(5_000);
  answerLate({...recordOf(6), Users: [{Id: 8}]});
  await settle();
  expect(getState()).toMatchObject(onPhone);
});

it('a photo of the session on the phone can go up while another one tries to open', async () => {
  const {dispatch, getState} = start(5);
  holdBack('/api/contents/getpartialcontent/6');
  answers['/api/pages/'] = () => nobodyAnswers;
  dispatch(getContentMediaRequest({contentId: 5}));
  dispatch(session.openSession({contentId: 6}));
  await settle();
  const owner = {Id: 7, Name: 'Ann'};
  const newPageList = [{Id: 31, Name: 'Roof', Owner: owner, Assets: []}];
  dispatch(addFilesSuccess({newPageList, fakePageData: {pageId: -1, contentId: 5}} as never));
  dispatch(session.closeSessionRequest());
  await settle(5_000);
  const {pages} = getState().currentContentPages;
  expect(pages).toMatchObject({contentId: 5, isPagesRefreshing: false, underWay: []});
  expect(pages.pageList.map(({pageId}) => pageId)).toEqual([31]);
});

it.each([
  ['brings nothing', () => nobodyAnswers],
  ['fails at once', () => Promise.reject(new ApiConnectionError())],
])('a line that %s opens the session that lies on the phone', async (_, answer) => {
  const {dispatch, state, types} = start(5);
  jest.mocked(apiFetch).mockImplementation(answer);
  dispatch(session.openSession({contentId: 5}));
  await settle(16_000);
  expect(types()).toContain(app.pingConnectionRequest.type);
  dispatch({type: app.pingConnectionFailed.type});
  await settle();
  expect(state()).toMatchObject({isOpened: true, content: {name: 'Kept'}});
});

it('asks once about a call that begins in a gap of the network, for as long as it runs', async () => {
  const {dispatch, state} = start();
  const mayStartCalls = {Permissions: [SessionPermission.JoinCall, SessionPermission.StartCalls]};
  answers['/api/permissions/session/'] = () => mayStartCalls;
  dispatch(session.openSession({contentId: 5}));
  await settle();
  const check = async (isNewCall: boolean, answer: unknown) => {
    answers['/api/contents/confirmpresenterstate/5'] = () => answer;
    dispatch(session.checkPresenterStatus({isNewCall}));
    await settle();
    return state().isJoinConferenceAlertVisible;
  };
  const [runs, isOver] = [{InPresentationMode: true}, {InPresentationMode: false}];
  expect(await check(true, nobodyAnswers)).toBe(false);
  expect(await check(false, runs)).toBe(true);
  // It ends in a gap, too.
  expect(await check(false, isOver)).toBe(false);
  expect(await check(false, runs)).toBe(false);
  expect(await check(true, isOver)).toBe(false);
  expect(await check(false, runs)).toBe(false);
  // A question that nobody could ask goes with its session.
  expect(await check(true, nobodyAnswers)).toBe(false);
  dispatch(session.closeSessionRequest());
  await settle(10_000);
  dispatch(session.openSession({contentId: 5}));
  await settle();
  expect(await check(false, runs)).toBe(false);
});

describe('after a lost connection', () => {
  const reopen = async (status?: number, body?: string) => {
    const opened = start();
    opened.dispatch(session.openSession({contentId: 5}));
    await settle();
    answers['/api/contents/getpartialcontent/5'] = () => {
      if (status !== undefined) {
        throw status ? new ApiError('', status, body) : new ApiConnectionError();
      }
      return {...recordOf(5), Description: 'Renamed'};
    };
    return opened;
  };

  it('brings what others did', async () => {
    const {dispatch, state, types} = await reopen();
    dispatch(app.signalRReconnected());
    await settle();
    expect(state().content?.name).toBe('Renamed');
    expect(types()).toContain(session.updateSessionDetails.type);
  });

  it('a call that has ended meanwhile doesn’t close without a word', async () => {
    const {dispatch, state, notices} = await reopen();
    dispatch(session.joinedMedia());
    dispatch(app.signalRReconnected());
    await settle();
    expect(notices()).toEqual([{text: 'The call has been ended'}]);
    expect(state().isOpened).toBe(false);
  });

  it('who asks twice to go online gets an answer each time', async () => {
    const {dispatch, types} = await reopen();
    dispatch(session.reconnectSessionRequest());
    await settle();
    dispatch(session.reconnectSessionRequest());
    await settle();
    const answers = types().filter(type => type === session.reconnectSessionSuccess.type);
    expect(answers).toHaveLength(2);
  });

  it.each([
    ['who was removed comes out and is online', 403, '', session.reconnectSessionSuccess, false],
    ['a session that is gone closes', 404, '', session.reconnectSessionSuccess, false],
    ['trouble of the service leaves it open', 500, '', session.reconnectSessionFailed, true],
    ['so does a filter on the way', 403, '<!DOCTYPE html>', session.reconnectSessionFailed, true],
  ])('%s', async (_, status, body, answer, isOpened) => {
    const {dispatch, state, types} = await reopen(status, body);
    dispatch(session.reconnectSessionRequest());
    await settle();
    expect(types()).toContain(answer.type);
    expect(state().isOpened).toBe(isOpened);
  });
});
