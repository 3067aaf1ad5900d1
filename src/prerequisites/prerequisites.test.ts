import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {spawn} from 'typed-redux-saga';
import {
  callExternalTriggerHandler,
  initAppSuccess,
  initConnectionMode,
  setExternalTrigger,
} from '@/core/actions/appActions';
import {logout, openLink} from '@/core/actions/loginActions';
import {acceptSessionByContentId, joinSessionConference} from '@/core/actions/sessionActions';
import {watchRequest} from '@/core/api/requestWatcher';
import {timeLimits} from '@/core/api/timeLimits';
import type {AppConfig} from '@/core/config/appConfig';
import {setGlobalConfig} from '@/core/config/globalConfig';
import {rootReducer} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import {appInfo} from '@/platform/appInfo';
import {remoteConfig} from '@/platform/remoteConfig';
import {openLinkSaga} from '@/shell/triggers/openLinkSaga';
import {
  acceptPrivacyPolicyRequest,
  addToAppPrerequisitesQueue,
  closeAppPrerequisites,
  openAppPrerequisites,
  removeFromAppPrerequisitesQueue,
} from './appPrerequisitesActions';
import {appPrerequisitesSaga} from './appPrerequisitesSaga';
import {checkAppPrerequisites} from './checkAppPrerequisites';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/platform/appInfo', () => ({appInfo: {applicationId: '', buildNumber: '512'}}));
jest.mock('@/platform/appStore', () => ({appStore: {}}));
jest.mock('@/platform/crashReports', () => ({
  crashReports: {log: jest.fn(), recordError: jest.fn()},
}));
jest.mock('@/platform/remoteConfig', () => ({
  remoteConfig: {fetchAndActivate: jest.fn(), getValue: jest.fn()},
}));

const start = () => {
  const actions: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action: UnknownAction) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}).concat(saga),
  });
  saga.run(function* () {
    yield* spawn(watchRequest);
    yield* spawn(appPrerequisitesSaga);
    yield* spawn(openLinkSaga);
  });
  return {
    ...store,
    actions,
    queue: () => store.getState().appPrerequisites.appPrerequisitesQueue,
    check: () => saga.run(checkAppPrerequisites).toPromise() as Promise<boolean>,
  };
};

const answerWith = (status: number, body: unknown = '') => {
  global.fetch = async () => ({status, text: async () => JSON.stringify(body)}) as Response;
};
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

beforeEach(() => {
  jest.clearAllMocks();
  setGlobalConfig({forceAppUpdate: true} as AppConfig);
  answerWith(200, false);
});

it.each([
  {name: 'the lowest build is the installed one', minimum: '512', isRequired: false},
  {name: 'the lowest build is newer', minimum: '513', isRequired: true},
  {name: 'the edition forces no update', minimum: '513', isForced: false, isRequired: false},
  {name: 'nobody knows the installed build', minimum: '513', build: '', isRequired: false},
  {name: 'the value is a built-in default', minimum: '513', source: 'default', isRequired: false},
  {name: 'the user is in a call', minimum: '513', isInCall: true, isRequired: false},
])('$name: an update is required: $isRequired', async example => {
  const {minimum, isForced = true, build = '512', source = 'remote', isInCall = false} = example;
  const {isRequired} = example;
  setGlobalConfig({forceAppUpdate: isForced} as AppConfig);
  appInfo.buildNumber = build;
  jest.mocked(remoteConfig.getValue).mockReturnValue({value: minimum, source: source as 'remote'});
  const {dispatch, check, queue} = start();
  if (isInCall) {
    dispatch(joinSessionConference());
  }
  expect(await check()).toBe(isRequired);
  expect(queue()).toEqual(isRequired ? ['ForceUpdate'] : []);
  expect(remoteConfig.fetchAndActivate).toHaveBeenCalledTimes(isForced && !isInCall ? 1 : 0);
  appInfo.buildNumber = '512';
});

it('puts the update before the policies, and lets pass who gets no answer', async () => {
  jest.mocked(remoteConfig.getValue).mockReturnValue({value: '513', source: 'remote'});
  answerWith(200, true);
  const outdated = start();
  expect(await outdated.check()).toBe(true);
  expect(outdated.queue()).toEqual(['ForceUpdate', 'PrivacyPolicy']);

  jest.mocked(remoteConfig.fetchAndActivate).mockRejectedValueOnce(new Error('no network'));
  answerWith(500);
  const offline = start();
  expect(await offline.check()).toBe(false);
  expect(offline.queue()).toEqual([]);
});

it('holds an offline start only for a moment when nobody answers', async () => {
  jest.useFakeTimers();
  jest.mocked(remoteConfig.fetchAndActivate).mockReturnValueOnce(new Promise(() => undefined));
  const {dispatch, check} = start();
  dispatch(initConnectionMode({isOfflineMode: true}));
  const isRequired = check();
  await jest.advanceTimersByTimeAsync(timeLimits.offlineStart);
  jest.useRealTimers();
  expect(await isRequired).toBe(false);
});

describe('after the last page', () => {
  const trigger = {type: 'Invite_push', payload: {inviteId: '5'}};

  it.each([
    {
      name: 'the interrupted session opens',
      gate: {contentId: 7},
      next: acceptSessionByContentId({contentId: 7}),
    },
    {
      name: 'the waiting push is dealt with',
      gate: undefined,
      next: callExternalTriggerHandler(trigger),
    },
  ])('$name', ({gate, next}) => {
    const {dispatch, actions} = start();
    dispatch(setExternalTrigger(trigger));
    dispatch(openAppPrerequisites(gate));
    dispatch(closeAppPrerequisites());
    expect(actions.at(-1)).toEqual(next);
  });

  it('nothing of it reaches the next user', () => {
    const {dispatch, actions} = start();
    dispatch(setExternalTrigger(trigger));
    dispatch(openAppPrerequisites());
    dispatch(logout());
    dispatch(closeAppPrerequisites());
    expect(actions.at(-1)).toEqual(closeAppPrerequisites());
  });

  it.each([
    [closeAppPrerequisites(), 1],
    [logout(), 0],
  ])('a link opened meanwhile waits for it: %j', (end, opened) => {
    const {dispatch, actions} = start();
    dispatch(initAppSuccess());
    dispatch(addToAppPrerequisitesQueue('PrivacyPolicy'));
    dispatch(openLink({url: 'https://acme.example/'}));
    const countOpened = () =>
      actions.filter(({type, payload}) => type === setExternalTrigger.type && payload).length;
    expect(countOpened()).toBe(0);
    dispatch(removeFromAppPrerequisitesQueue('PrivacyPolicy'));
    dispatch(end);
    // Somebody else's page is the last one now.
    dispatch(closeAppPrerequisites());
    expect(countOpened()).toBe(opened);
  });
});

it('keeps the policy page until the service has taken the consent', async () => {
  const {dispatch, queue} = start();
  dispatch(addToAppPrerequisitesQueue('PrivacyPolicy'));
  answerWith(400, {Error: {Message: 'This policy is out of date.'}});
  dispatch(acceptPrivacyPolicyRequest({privacyPolicyIds: [1]}));
  await settle();
  expect(queue()).toEqual(['PrivacyPolicy']);
  expect(showAlert).toHaveBeenCalledWith(expect.any(String), 'This policy is out of date.');

  answerWith(200);
  dispatch(acceptPrivacyPolicyRequest({privacyPolicyIds: [1]}));
  await settle();
  expect(queue()).toEqual([]);
});
