import './time';
import {parentPort} from 'node:worker_threads';
import {take, takeEvery} from 'typed-redux-saga';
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
import {addNotification} from '@/core/actions/noticeActions';
import * as pages from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {
  closeSessionRequest,
  openSession,
  sessionNavigationInited,
} from '@/core/actions/sessionActions';
import {ControlType} from '@/core/records/form';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {formAnswersQueueSelector} from '@/core/selectors/queuesSelectors';
import {authService} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {configureStore, sagaMiddleware} from '@/core/store/store';
import {captureMapper, fileInfoListMapper} from '@/pages/newMedia/newMediaFiles';
import {markerEventTypes} from '@/session/tracking/mapMarker';
import {addMarker} from '@/session/tracking/trackingActions';
import {notSyncedMarkersSelector} from '@/session/tracking/trackingSelectors';
import {putOnDisk} from './camera';
import {installNetwork, setNetwork} from './network';
import {world} from './world';

installNetwork();
const {store, persistor} = configureStore();

/** In milliseconds of this machine. */
const until = async (isRight: () => boolean, time = 5000) => {
  const end = performance.now() + time;
  while (!isRight()) {
    if (performance.now() > end) {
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

/** Those of the open session that take any text. */
const findQuestions = () =>
  (getState().forms.formList.backupForms[String(openId())]?.data ?? []).flatMap(
    ({contentFormId, formName, controls}) =>
      controls
        .filter(({type}) => type === ControlType.Textarea)
        .map(({controlId, label}) => ({contentFormId, formName, controlId, label})),
  );

const nameOf = (path: string | null) => path?.match(/([^/]+)\.(jpg|mp4)$/)?.[1] ?? '';

/** The last thing that was to be taken in: a notice has told the user why it wasn't. */
let isRefused = false;

const summary = () => {
  const {queues} = getState().session;
  return {
    isSignedIn: isSignedIn(),
    isOffline: getState().appSettings.offlineMode.isOffline,
    isSync: getState().syncProcessing.synchronization,
    contentId: openId(),
    /** That the screen shows; a film only until its upload. */
    shown: pageListSelector(getState()).flatMap(({thumbnailUrl}) => nameOf(thumbnailUrl) || []),
    questions: findQuestions().map(({controlId}) => controlId),
    pages: queues.pagesQueue.length,
    answers: formAnswersQueueSelector(getState()).length,
    checkIns: notSyncedMarkersSelector(getState()).length,
    isRefused,
    failedPages: queues.failedToUploadPagesList.map(({page, errorMessage}) => ({
      name: nameOf(page.thumbnailUrl),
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
    ...formAnswersQueueSelector(getState()).map(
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

sagaMiddleware.run(function* () {
  yield* takeEvery(addNotification, ({payload}: ReturnType<typeof addNotification>) => {
    isRefused ||= /can't be uploaded during sync|not available offline/i.test(payload.text ?? '');
  });
});

/** A busy machine may take its time; what is neither taken in nor refused is lost. */
const takeIn = async (names: string[], action: Parameters<typeof dispatch>[0]) => {
  isRefused = false;
  dispatch(action);
  await until(() => isRefused || names.every(name => everWaited.has(name)), 30_000);
  await persistor.flush();
};

const getFolder = () => {
  const {contentId, documentId} = getState().session.content ?? {};
  return {currentFolderId: null, contentId, documentId};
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
  /** `isLate`: the sign-in goes while the camera is open. `isSnapshot`: somebody in a call asks for it. */
  capture: async ({
    name,
    isLate = false,
    isSnapshot = false,
  }: {
    name: string;
    isLate?: boolean;
    isSnapshot?: boolean;
  }) => {
    const folder = getFolder();
    if (isLate) {
      await commands.loseSignIn();
    }
    const file = captureMapper(putOnDisk(name), folder);
    await takeIn([name], pages.prepareNewMediaFile({...file, isSnapshot, isLate: isSnapshot}));
  },
  /** From the gallery. Not all are taken while a run is open. */
  pick: async ({names}: {names: string[]}) => {
    const files = fileInfoListMapper(names.map(putOnDisk), getFolder());
    await takeIn(names, pages.uploadMediaFiles(files));
  },
  answer: async ({name, photo, question}: {name: string; photo: string; question: number}) => {
    const page = pageListSelector(getState()).find(one => nameOf(one.thumbnailUrl) === photo);
    const asked = findQuestions().find(({controlId}) => controlId === question);
    if (!page || !asked || !isSignedIn()) {
      isRefused = true; // no screen offers it
      return;
    }
    const {contentFormId, formName, controlId, label} = asked;
    // The phone's time moves in steps, and nobody answers twice in one moment.
    const before = Date.now();
    await until(() => Date.now() > before, Number.POSITIVE_INFINITY);
    const answersData = {FormControlId: controlId, Label: label, Value: name};
    const answerInfo = {formName, label, value: name, page};
    const newAnswers = [{answersData, answerInfo, answerPageId: page.pageId}];
    await takeIn([name], submitFormAnswers({contentFormId, newAnswers}));
  },
  /** Its time is its name. */
  checkIn: async ({timestamp}: {timestamp: number}) => {
    const {currentUser} = getState();
    const contentId = openId();
    isRefused = !currentUser || !contentId;
    if (!currentUser || !contentId) {
      return; // no screen offers it
    }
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
  deletePage: async ({photo}: {photo: string}) => {
    const page = pageListSelector(getState()).find(one => nameOf(one.thumbnailUrl) === photo);
    if (page) {
      dispatch(pages.deletePage(page));
    }
  },
  press: async ({button}: {button: keyof typeof buttons}) => void dispatch(buttons[button]()),
  /** The whole run, as soon as one of its calls has failed and is about to be tried again. */
  discard: async () => {
    const {failedCreations} = world;
    world.callFaults.unshift({isForCreation: true, answer: 500});
    await until(() => world.failedCreations > failedCreations, 500);
    if (!getState().syncProcessing.synchronization) {
      return; // no screen offers it
    }
    const {pagesQueue} = getState().session.queues;
    const answers = formAnswersQueueSelector(getState());
    dispatch(queue.cancelSynchronization());
    const names = [
      ...pagesQueue.map(({thumbnailUrl}) => nameOf(thumbnailUrl)),
      ...answers.map(({answer}) => answer.Value ?? ''),
    ];
    for (const name of names) {
      parentPort?.postMessage({name, place: 'discarded'});
    }
    await persistor.flush();
  },
  setNetwork: async ({isConnected}: {isConnected: boolean}) => setNetwork(isConnected),
  befall: async ({callFaults = [], ...more}: Partial<typeof world>) => {
    world.callFaults.push(...callFaults);
    Object.assign(world, more);
  },
  look: async () => undefined,
  save: async () => persistor.flush(),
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
