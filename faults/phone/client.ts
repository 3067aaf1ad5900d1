import {parentPort} from 'node:worker_threads';
import {
  identifyAppRequest,
  initApp,
  setOnlineModeRequest,
  setTimeZone,
} from '@/core/actions/appActions';
import {
  getUserRequest,
  logout,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import * as pages from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {getContentRequest} from '@/core/actions/sessionActions';
import {authService} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {configureStore} from '@/core/store/store';
import {takeWithCamera} from './camera';
import {installNetwork, setNetwork} from './network';
import {type CallFault, world} from './world';

installNetwork();
const {store, persistor} = configureStore();

const until = async (isRight: () => boolean, time = 5000) => {
  const end = Date.now() + time;
  while (!isRight()) {
    if (Date.now() > end) {
      return false;
    }
    await new Promise(resolve => setImmediate(resolve));
    await new Promise(resolve => setTimeout(resolve, 20));
  }
  return true;
};

const {dispatch} = store;
const getState = store.getState as () => RootState;
const isSignedIn = () => getState().appSettings.isLoggedIn && getState().currentUser !== null;
const openId = () => getState().session.content?.contentId;

const summary = () => {
  const {queues} = getState().session;
  return {
    isSignedIn: isSignedIn(),
    isOffline: getState().appSettings.offlineMode.isOffline,
    isSync: getState().syncProcessing.synchronization,
    contentId: openId(),
    pages: queues.pagesQueue.map(({pageId, name, contentId}) => ({pageId, name, contentId})),
    answers: queues.formAnswersQueue.length,
    failedPages: queues.failedToUploadPagesList.map(({page, errorMessage}) => ({
      pageId: page.pageId,
      errorMessage,
    })),
    failedAnswers: queues.failedToUploadAnswersList.length,
    faultsSeen: world.faultsSeen,
  };
};
export type Summary = ReturnType<typeof summary>;

const buttons = {
  postpone: queue.stopSynchronization,
  retry: queue.retryUploadFailedToUploadItems,
  goOnline: setOnlineModeRequest,
};

/** What whoever holds the phone can do, and what can befall it. */
const commands = {
  start: async () => {
    await persistor.restored;
    dispatch(identifyAppRequest());
    dispatch(initApp());
    dispatch(setTimeZone(new Date().getTimezoneOffset() / 60));
    await until(() => !getState().appSettings.isInitializingApp);
  },
  signIn: async ({accountId, tenant}: {accountId: number; tenant: string}) => {
    world.accountId = accountId;
    await authService.login();
    dispatch(tenantLoginRequest({type: TenantLoginType.TenantLogin, tenantSubdomain: tenant}));
    await until(isSignedIn);
  },
  /** The service takes the sign-in back, as it may at any time. */
  loseSignIn: async () => {
    world.isSignInRefused = true;
    dispatch(getUserRequest());
    if (!(await until(() => !isSignedIn(), 1000))) {
      dispatch(logout());
      await until(() => !isSignedIn());
    }
    world.isSignInRefused = false;
  },
  openSession: async ({contentId}: {contentId: number}) => {
    dispatch(getContentRequest({sessionId: contentId}));
    return until(() => openId() === contentId, 1000);
  },
  takePhoto: async ({name}: {name: string}) => {
    const path = takeWithCamera(name);
    dispatch(
      pages.prepareNewMediaFile({
        path,
        mime: 'image/jpeg',
        isVideo: false,
        contentType: 10,
        assetType: 1,
        isSnapshot: false,
        isNewFile: true,
        currentFolderId: null,
      }),
    );
    const stored = getState().session.queues;
    await until(() => getState().session.queues !== stored);
    await persistor.flush();
  },
  press: async ({button}: {button: keyof typeof buttons}) => void dispatch(buttons[button]()),
  setNetwork: async ({isConnected}: {isConnected: boolean}) => setNetwork(isConnected),
  befall: async ({
    callFaults = [],
    ...more
  }: Partial<typeof world> & {callFaults?: CallFault[]}) => {
    world.callFaults.push(...callFaults);
    Object.assign(world, more);
  },
  look: async () => undefined,
  dispatch: async ({action}: {action: {type: string}}) => dispatch(action),
};
export type Commands = typeof commands;

parentPort?.on('message', async ({id, name, given}) => {
  const error = await commands[name as keyof Commands](given).then(
    () => undefined,
    thrown => String(thrown?.stack ?? thrown),
  );
  parentPort?.postMessage({id, error, summary: summary()});
});
