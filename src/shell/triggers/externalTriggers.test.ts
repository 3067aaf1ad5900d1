import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {put, takeEvery} from 'typed-redux-saga';
import * as app from '@/core/actions/appActions';
import * as login from '@/core/actions/loginActions';
import {startSynchronization} from '@/core/actions/queueActions';
import * as session from '@/core/actions/sessionActions';
import {OFFLINE_LINKING_HEADER} from '@/core/messages';
import {navigateToRoute, resetStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import type {AnswerQueueItem} from '@/core/records/answer';
import {rootReducer} from '@/core/store/rootReducer';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {showAlert} from '@/platform/alert';
import {calls} from '@/platform/calls';
import {isSyncInSightSelector} from '@/sync/syncSelectors';
import {externalTriggerHandler} from './externalTriggerHandler';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/core/navigation/navigationService', () => ({
  navigateToRoute: jest.fn(),
  resetStack: jest.fn(),
}));

const {forNotification, forUrl} = externalTriggerFactory;
const OPEN = 5;

type Situation = {
  isSignedOut?: boolean;
  isSigningIn?: boolean;
  isOffline?: boolean | 'chosen' | 'chosenMeanwhile';
  /** There is a network, and it brings nothing. */
  isLineDead?: boolean;
  isInSession?: boolean;
  hasWaitingWork?: boolean;
  /** What the user answers to each question. */
  answer?: 'Yes' | 'No';
  /** The open session's call is taken before that. */
  isCallTaken?: boolean;
};

const run = async (trigger: Parameters<typeof externalTriggerHandler>[0], situation: Situation) => {
  const {isSignedOut, isSigningIn, isOffline, isInSession, hasWaitingWork} = situation;
  const {answer = 'Yes', isLineDead, isCallTaken} = situation;
  const asked: string[] = [];
  jest.mocked(showAlert).mockImplementation((title, message = '', buttons = []) => {
    asked.push(title || message);
    if (isCallTaken) {
      store.dispatch(session.openSession({contentId: OPEN, callUUID: 'a'}));
    }
    buttons.find(({text}) => text === answer)?.onPress?.();
  });
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const done: UnknownAction[] = [];
  const store = configureStore({
    preloadedState: {
      ...fresh,
      currentUser: {Id: 7} as never,
      login: {isProcessing: Boolean(isSigningIn)},
      appSettings: {
        ...fresh.appSettings,
        isLoggedIn: !isSignedOut,
        isConnected: true,
        tenantSubdomain: 'acme',
        tenantSettings: {formTitle: 'Checklist'},
        offlineMode: {isOffline: Boolean(isOffline), isLocked: isOffline === 'chosen'},
      },
      forms: {
        formList: {
          list: [
            {contentFormId: 1, formName: 'Roof', formViewMode: 0},
            {contentFormId: 2, formName: 'Attic', formViewMode: 1},
          ],
        },
      },
      session: {
        ...fresh.session,
        isOpened: Boolean(isInSession),
        content: {contentId: OPEN},
        queues: {
          ...fresh.session.queues,
          formAnswersQueue: hasWaitingWork ? [{} as AnswerQueueItem] : [],
        },
      },
    },
    reducer: (state: unknown = fresh, action) => {
      done.push(action);
      return rootReducer(state as typeof fresh, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  done.length = 0;
  saga.run(function* () {
    yield* takeEvery(session.closeSessionRequest, function* () {
      yield* put(session.closeSessionSuccess());
    });
    yield* takeEvery(session.openSession, function* () {
      yield* put(session.initSessionSuccess({isOffline: false}));
    });
    yield* takeEvery(app.pingConnectionRequest, function* () {
      if (isOffline === 'chosenMeanwhile') {
        yield* put(app.setLockedOfflineMode());
      }
      yield* put({type: (isLineDead ? app.pingConnectionFailed : app.pingConnectionSuccess).type});
    });
    yield* takeEvery(app.setOnlineModeRequest, function* () {
      yield* put(app.setOnlineModeSuccess());
      yield* put(startSynchronization({isSyncModal: true}));
    });
    yield* takeEvery(login.logout, function* () {
      yield* put(login.logoutSuccess({keepIdentity: false}));
    });
  });
  await saga.run(externalTriggerHandler, trigger).toPromise();
  const {externalTrigger} = store.getState().appSettings;
  return {
    done: done.map(({type, payload}) => [type, payload]),
    asked,
    isKept: externalTrigger === trigger,
    isUploadInSight: isSyncInSightSelector(store.getState() as typeof fresh),
  };
};

beforeEach(() => jest.clearAllMocks());

const push = (Type: string, data: Record<string, string>) => forNotification({Type, ...data});
const answerPush = (data = {}) =>
  push('ApproveOrRejectAnswer', {ContentId: '5', ContentFormId: '1', ControlId: '8', ...data});
const chatPush = (data = {}) => push('PrivateMessage', {ContentId: '5', UserId: '3', ...data});
const sessionLink = forUrl('https://acme.example/whiteboard/plugin?sessionId=9&subdomain=acme');

it.each<[string, ReturnType<typeof push>, Situation, UnknownAction]>([
  ['a call', push('Call', {SessionId: '9'}), {}, session.openSession({contentId: 9})],
  [
    'an answered call, without a question',
    push('IncomingCall', {ContentId: '5', ContentName: 'Roof', CallUUID: 'a'}),
    {isInSession: true, answer: 'No'},
    session.openSession({contentId: 5, contentName: 'Roof', callUUID: 'a'}),
  ],
  [
    'a session link',
    sessionLink,
    {isInSession: true},
    session.acceptSessionByContentId({contentId: 9}),
  ],
  [
    'the session of an invitation that was accepted',
    externalTriggerFactory.openSession(9),
    {},
    session.acceptSessionByContentId({contentId: 9}),
  ],
  [
    'a review of the session that is open',
    push('ReviewStatus', {ContentId: '5', Subdomain: 'acme'}),
    {isInSession: true, isOffline: true, answer: 'No'},
    session.acceptSessionByContentId({contentId: 5}),
  ],
  [
    'an invitation',
    push('Invite', {InviteId: '4', TenantSubdomain: 'acme'}),
    {isInSession: true},
    session.acceptSession({inviteId: 4}),
  ],
  [
    'an invitation without a tenant',
    push('Invite', {InviteId: '4'}),
    {},
    session.acceptSession({inviteId: 4}),
  ],
  [
    'a link with its tenant in capitals',
    forUrl('https://acme.example/whiteboard/plugin?sessionId=9&subdomain=Acme'),
    {},
    session.acceptSessionByContentId({contentId: 9}),
  ],
])('%s asks for its session', async (_, trigger, situation, {type, payload}) => {
  const {done, isKept} = await run(trigger, situation);
  expect(done).toContainEqual([type, payload]);
  expect(isKept).toBe(false);
});

it('leaves another open session only when the user says so', async () => {
  const call = push('MissedCall', {SessionId: '9'});
  const stays = await run(call, {isInSession: true, answer: 'No'});
  expect(stays.asked).toEqual(['Leave session']);
  expect(stays.done.map(([type]) => type)).toEqual([app.cleanExternalTrigger.type]);

  const goes = await run(call, {isInSession: true});
  const closed = [session.closeSessionRequest.type, {skipRedirect: true}];
  expect(goes.done).toContainEqual(closed);
  const isCalled = await run(call, {isInSession: true, isCallTaken: true});
  expect(isCalled.done).not.toContainEqual(closed);
  const joins = await run(push('IncomingCall', {ContentId: '5'}), {isInSession: true});
  expect([joins.asked, joins.done]).toEqual([[], expect.arrayContaining([closed])]);
});

it.each<[string, ReturnType<typeof push>, Situation, string | RegExp]>([
  [
    'another session offline',
    answerPush({ContentId: '9'}),
    {isOffline: true, isInSession: true},
    'Link is not available',
  ],
  [
    'a call in chosen offline mode',
    push('Call', {SessionId: '5'}),
    {isOffline: 'chosen', isInSession: true},
    'Link is not available',
  ],
  [
    'another tenant',
    forUrl('https://a.example/whiteboard/plugin?sessionId=9&subdomain=other'),
    {},
    /log out and open/,
  ],
  ['a review without a tenant', push('ReviewStatus', {ContentId: '5'}), {}, /log out and open/],
  [
    'an invitation to another tenant',
    push('Invite', {InviteId: '4', TenantSubdomain: 'other'}),
    {},
    'You are currently logged in to a acme tenant. To access other please switch tenant.',
  ],
  [
    'an unknown push',
    push('CancelIncomingCall', {CallUUID: 'a'}),
    {},
    'This action is not supported ',
  ],
  ['an id that is none', push('Call', {SessionId: '9/../1'}), {}, 'This action is not supported '],
  [
    'an invitation link offline',
    forUrl('https://a.example/session/join?token=t&subdomain=acme'),
    {isOffline: true},
    'Link is not available',
  ],
])('says why it goes nowhere: %s', async (_, trigger, situation, reason) => {
  const {asked, done} = await run(trigger, situation);
  expect(asked).toEqual([expect.stringMatching(reason)]);
  expect(done).toEqual([[app.cleanExternalTrigger.type, undefined]]);
  expect(navigateToRoute).not.toHaveBeenCalled();
});

it.each([
  push('IncomingCall', {ContentId: '9', CallUUID: 'a'}),
  push('IncomingCall', {ContentId: '5', CallUUID: 'a'}),
  push('MissedCall', {SessionId: '9'}),
])('waiting work keeps nobody from a call: $type', async trigger => {
  const situation = {isOffline: true, isInSession: true, hasWaitingWork: true};
  const {done, isUploadInSight} = await run(trigger, situation);
  expect(done.map(([type]) => type)).toEqual(
    expect.arrayContaining([app.setOnlineModeSuccess.type, session.openSession.type]),
  );
  expect(isUploadInSight).toBe(false);
});

it('keeps to the offline mode that its user chooses while a call asks for the service', async () => {
  const {asked, done} = await run(push('Call', {SessionId: '9'}), {isOffline: 'chosenMeanwhile'});
  expect(asked).toEqual(['Link is not available']);
  expect(done.map(([type]) => type)).not.toContain(app.setOnlineModeRequest.type);
});

it('leaves the open session alone when its user has hung up on the way online', async () => {
  jest.spyOn(calls, 'isOver').mockReturnValueOnce(true);
  const trigger = push('IncomingCall', {ContentId: '9', CallUUID: 'a'});
  const {done} = await run(trigger, {isOffline: true, isInSession: true});
  expect(done.map(([type]) => type)).not.toContain(session.closeSessionRequest.type);
});

it('ends an answered phone call whose session offline mode refuses', async () => {
  const end = jest.spyOn(calls, 'end');
  await run(push('IncomingCall', {ContentId: '9', CallUUID: 'a'}), {
    isOffline: true,
    isLineDead: true,
  });
  expect(end).toHaveBeenCalledWith('a');
});

it.each([
  [
    'on its own screen',
    {},
    {screen: routes.SelectedQuestion, params: {controlId: 8, contentFormId: 1, selectedTabs: []}},
  ],
  ['with its tabs', {SelectedTabs: '3,4'}, {params: {selectedTabs: [3, 4]}}],
  [
    'in the list',
    {ContentFormId: '2'},
    {screen: routes.FormWithAnswers, params: {controlId: 8, isScrollEnable: true}},
  ],
])('opens a question %s', async (_, data, params) => {
  await run(answerPush(data), {isInSession: true, isOffline: true});
  expect(resetStack).toHaveBeenCalledWith(
    routes.Forms,
    expect.objectContaining({screen: expect.anything()}),
  );
  expect(jest.mocked(resetStack).mock.calls[0][1]).toMatchObject(params);
});

it('says that a form is not there any more', async () => {
  const {done} = await run(answerPush({ContentFormId: '3'}), {});
  expect(done).toContainEqual(['ADD_NOTIFICATION', {text: "Can't find checklist in session"}]);
  await run(answerPush({ControlId: '0'}), {});
  expect(resetStack).not.toHaveBeenCalled();
});

it.each([
  ['to everybody', {}, 0],
  ['from me', {UserId: '7', ReceiverId: '9'}, 9],
  ['to me', {UserId: '5', ReceiverId: '7'}, 5],
])('opens the room of a message %s', async (_, data, room) => {
  const {done} = await run(chatPush({TopicType: '1', ...data}), {});
  expect(done).toContainEqual(['[CHAT]SELECT_CHAT_ROOM', room]);
  expect(navigateToRoute).toHaveBeenCalledWith(routes.Chat);
});

describe('while nobody is signed in', () => {
  it('a push waits for the sign-in', async () => {
    expect(await run(chatPush(), {isSignedOut: true})).toMatchObject({isKept: true, asked: []});
  });

  it('a session link leads to the sign-in of its tenant, or waits when it names none', async () => {
    // Work that waits from before starts the app offline, with no switch to end that.
    const led = await run(sessionLink, {isSignedOut: true, isOffline: true});
    expect(led).toMatchObject({isKept: false, asked: []});
    const params = {contentId: 9, subdomain: 'acme'};
    expect(navigateToRoute).toHaveBeenCalledWith(routes.LoginWithInvite, params);
    const link = forUrl('https://acme.example/whiteboard/plugin?sessionId=9');
    expect((await run(link, {isSignedOut: true})).isKept).toBe(true);
  });

  it('a session link waits for a tenant login that is under way, and asks for no second one', async () => {
    const {isKept} = await run(sessionLink, {isSignedOut: true, isSigningIn: true});
    expect(isKept).toBe(true);
    expect(navigateToRoute).not.toHaveBeenCalled();
  });
});

it('an invitation signs nobody out unasked', async () => {
  const link = forUrl('https://acme.example/session/join?token=t&subdomain=acme');
  for (const [situation, title] of [
    [{answer: 'No'}, 'Log out'],
    // Without the service nobody gets in anywhere.
    [{isLineDead: true}, OFFLINE_LINKING_HEADER],
  ] as const) {
    const stays = await run(link, situation);
    expect(stays.asked).toEqual([title]);
    expect(stays.done).not.toContainEqual([login.logout.type, undefined]);
    expect(navigateToRoute).not.toHaveBeenCalled();
  }

  for (const [situation, questions] of [
    [{hasWaitingWork: true}, ['Log out', 'Discard items.']],
    [{}, ['Log out']],
  ] as const) {
    const {done, asked} = await run(link, situation);
    expect(asked).toEqual(questions);
    expect(done).toContainEqual([login.logout.type, undefined]);
    const params = {token: 't', subdomain: 'acme'};
    expect(navigateToRoute).toHaveBeenLastCalledWith(routes.LoginWithInvite, params);
  }
});

it.each([
  ['https://acme.example/', '/_url'],
  ['http://acme.example/', '_url'],
  ['https://acme.example/whiteboard/plugin?sessionId=9&subdomain=a.b', '_url'],
  ['https://acme.example/whiteboard/plugin?sessionId=9e1', '_url'],
  ['https://acme.example/session/join?token=t&subdomain=../x', '_url'],
  ['https://acme.example/session/join?subdomain=acme', '_url'],
  ['https://acme.example/constructor', '_url'],
  ['no link', '_url'],
])('reads %s as "%s"', (url, type) => {
  expect(forUrl(url).type).toBe(type);
});
