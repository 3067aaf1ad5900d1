import {parentPort} from 'node:worker_threads';
import {take} from 'typed-redux-saga';
import {
  identifyAppRequest,
  initApp,
  setOnlineModeRequest,
  setTimeZone,
} from '@/core/actions/appActions';
import {submitFormAnswers} from '@/core/actions/formActions';
import {
  getUserRequest,
  logout,
  logoutSuccess,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import * as pages from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {
  closeSessionRequest,
  openSession,
  sessionNavigationInited,
} from '@/core/actions/sessionActions';
import {ControlType} from '@/core/records/form';
import {authService} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {configureStore, sagaMiddleware} from '@/core/store/store';
import {markerEventTypes} from '@/session/tracking/mapMarker';
import {addMarker} from '@/session/tracking/trackingActions';
import {notSyncedMarkersSelector} from '@/session/tracking/trackingSelectors';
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
const openId = () =>
  getState().session.isOpened ? getState().session.content?.contentId : undefined;

/** A question of the open session that takes any text. */
const findQuestion = () => {
  const {backupForms} = getState().forms.formList;
  const questions = (backupForms[String(openId())]?.data ?? []).flatMap(
    ({contentFormId, formName, controls}) =>
      controls
        .filter(({type}) => type === ControlType.Textarea)
        .map(({controlId, label}) => ({contentFormId, formName, controlId, label})),
  );
  return questions[0];
};

let lastCheckIn = 0;

const summary = () => {
  const {queues} = getState().session;
  return {
    isSignedIn: isSignedIn(),
    isOffline: getState().appSettings.offlineMode.isOffline,
    isSync: getState().syncProcessing.synchronization,
    contentId: openId(),
    pages: queues.pagesQueue.map(({pageId, thumbnailUrl}) => ({pageId, thumbnailUrl})),
    answers: queues.formAnswersQueue.length,
    checkIns: notSyncedMarkersSelector(getState()).length,
    lastCheckIn,
    failedPages: queues.failedToUploadPagesList.map(({page, errorMessage}) => ({
      pageId: page.pageId,
      errorMessage,
    })),
    failedAnswers: queues.failedToUploadAnswersList.map(({answer, answerInfo}) => ({
      name: answer.Value,
      pageId: answer.PageId,
      errorMessage: answerInfo.errorMessage,
    })),
    faultsSeen: world.faultsSeen,
  };
};
export type Summary = ReturnType<typeof summary>;

const buttons = {
  postpone: queue.stopSynchronization,
  retry: queue.retryUploadFailedToUploadItems,
  goOnline: setOnlineModeRequest,
};

/** Everything captured that the client still has, by its name, and where it stands. */
const whereabouts = () => {
  const {queues, relatedPageIds, parkedWork} = getState().session;
  const nameOf = (path: string) => path.match(/([^/]+)\.jpg$/)?.[1] ?? '';
  const pageIdOf = (id: number | null) => relatedPageIds[String(id)] ?? id;
  return new Map([
    ...Object.values(parkedWork)
      .flatMap(work => work.queues.pagesQueue)
      .map(({thumbnailUrl}) => [nameOf(thumbnailUrl), 'waits for its owner'] as const),
    ...notSyncedMarkersSelector(getState()).map(
      ({timestamp}) => [`check-in-${timestamp}`, 'waits'] as const,
    ),
    ...queues.pagesQueue.map(
      ({thumbnailUrl, blobAddress}) =>
        [nameOf(thumbnailUrl), blobAddress ? 'uploaded' : 'waits'] as const,
    ),
    ...queues.failedToUploadPagesList.map(
      ({page, errorMessage}) => [nameOf(page.thumbnailUrl), `failed: ${errorMessage}`] as const,
    ),
    ...queues.formAnswersQueue.map(
      ({answer}) => [answer.Value ?? '', `waits for page ${pageIdOf(answer.PageId)}`] as const,
    ),
    ...queues.failedToUploadAnswersList.map(
      ({answer, answerInfo}) => [answer.Value ?? '', `failed: ${answerInfo.errorMessage}`] as const,
    ),
  ]);
};

let lastWhereabouts = new Map<string, string>();
/** On a quick machine a photo can go up between two looks. */
const everWaited = new Set<string>();
store.subscribe(() => {
  const now = whereabouts();
  for (const name of new Set([...lastWhereabouts.keys(), ...now.keys()])) {
    const place = now.get(name) ?? 'gone';
    if (place !== (lastWhereabouts.get(name) ?? 'gone')) {
      parentPort?.postMessage({name, place});
    }
  }
  for (const name of now.keys()) {
    everWaited.add(name);
  }
  lastWhereabouts = now;
});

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
    // On a busy machine the client can give up waiting; its user tries again.
    for (let tries = 10; tries > 0 && !isSignedIn(); tries -= 1) {
      await authService.login();
      dispatch(tenantLoginRequest({type: TenantLoginType.TenantLogin, tenantSubdomain: tenant}));
      await until(isSignedIn);
    }
  },
  /** The service takes the sign-in back, as it may at any time. */
  loseSignIn: async () => {
    if (!isSignedIn()) {
      return;
    }
    world.isSignInRefused = true;
    const isOver = sagaMiddleware
      .run(function* () {
        yield* take(logoutSuccess);
      })
      .toPromise();
    dispatch(getUserRequest());
    if (!(await until(() => !isSignedIn(), 1000))) {
      dispatch(logout());
    }
    await isOver;
    world.isSignInRefused = false;
  },
  openSession: async ({contentId}: {contentId: number}) => {
    if (!isSignedIn()) {
      return; // no screen offers it
    }
    if (getState().session.isOpened) {
      dispatch(closeSessionRequest());
      await until(() => !getState().session.isOpened, 1000);
    }
    dispatch(openSession({contentId}));
    await until(() => getState().session.isNavigationAvailable, 800);
    // Nobody draws the tabs that the client waits for.
    dispatch(sessionNavigationInited());
    await until(() => getState().session.isOpened, 300);
  },
  /** `isLate`: the sign-in goes while the camera is open. */
  takePhoto: async ({name, isLate = false}: {name: string; isLate?: boolean}) => {
    const {contentId, documentId} = getState().session.content ?? {};
    if (isLate) {
      await commands.loseSignIn();
    }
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
        contentId,
        documentId,
      }),
    );
    // A busy machine may take its time; what never gets there is lost.
    await until(() => everWaited.has(name), 30_000);
    await persistor.flush();
  },
  /** On the page that was taken last, whether it has gone up by now or not. */
  answer: async ({name, pageId}: {name: string; pageId: number}) => {
    const question = findQuestion();
    if (!question) {
      throw new Error('The session has no question');
    }
    const {contentFormId, formName, controlId, label} = question;
    const answersData = {FormControlId: controlId, Label: label, Value: name};
    const answerInfo = {formName, label, value: name};
    dispatch(
      submitFormAnswers({
        contentFormId,
        newAnswers: [{answersData, answerInfo, answerPageId: pageId}],
      }),
    );
    await persistor.flush();
  },
  /** Its time is its name. */
  checkIn: async ({timestamp}: {timestamp: number}) => {
    const {currentUser} = getState();
    const contentId = openId();
    if (!currentUser || !contentId) {
      return; // no screen offers it
    }
    lastCheckIn = timestamp;
    dispatch(
      addMarker({
        id: timestamp,
        timestamp,
        coords: {latitude: world.latitude, longitude: 13.4},
        userId: currentUser.Id,
        tenantId: currentUser.TenantId,
        contentId,
        eventType: markerEventTypes.chekin,
        notSynced: true,
      }),
    );
    await persistor.flush();
  },
  deletePage: async ({pageId}: {pageId: number}) => {
    const page = getState().session.queues.pagesQueue.find(one => one.pageId === pageId);
    if (page) {
      dispatch(pages.deletePage(page));
    }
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
