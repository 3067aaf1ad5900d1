import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {disconnect, initConnectionMode} from '@/core/actions/appActions';
import {submitFormAnswers} from '@/core/actions/formActions';
import {
  addPageToPagesQueue,
  cancelSynchronization,
  removeAnswersFromDeletedPage,
  removePageFromPagesQueue,
  startProcessingAnswersQueue,
} from '@/core/actions/queueActions';
import {setContentInfo} from '@/core/actions/sessionActions';
import {ApiConnectionError, ApiError, ApiServerError} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import type {FormAnswerRequest} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';
import {signalR} from '@/core/services';
import {type RootState, rootReducer} from '@/core/store/rootReducer';
import {getAnswers} from '@/forms/backup/backupReaders';
import {backupFormAnswersMapSelector} from '@/forms/backup/backupSelectors';
import {
  waitingAnswersSelector,
  waitingQuestionStatusesSelector,
} from '@/forms/backup/waitingAnswers';
import {formsSaga} from '@/forms/formsSaga';

jest.mock('@/core/api/apiFetch', () => ({
  apiFetch: (call: {data: ApiRequest}) => mockService(call),
}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({
  authService: {getCaller: () => 'Ann'},
  signalR: {notifyAnswerStatusStatisticsUpdated: jest.fn()},
}));

/** What the service does with the next answers; without a word it takes them. */
type Reply =
  | 'takes it, but the reply is lost'
  | 'takes it late'
  | 'gives no reply'
  | 'is in trouble'
  | 'refuses';
let replies: Reply[];
let stored: FormAnswerRequest[];

const mockService = async ({data}: {data: ApiRequest}) => {
  await null;
  if (data.method === 'get') {
    const list = stored.map(({FormTabsIds: TabsIds, ...answer}) => ({...answer, TabsIds}));
    // The synced list has the answer to each question that came last, the history all of them.
    const last = [...new Map(list.map(one => [one.FormControlId, one])).values()];
    return {status: 200, data: data.url.includes('byformquestion') ? list : last};
  }
  const reply = replies.shift();
  if (reply === 'refuses') {
    throw new ApiError('', 400, {Error: {Message: 'The form is closed.'}});
  }
  if (reply === 'is in trouble') {
    throw new ApiServerError(500);
  }
  const take = () => stored.push(data.data as FormAnswerRequest);
  if (reply === 'takes it late') {
    setTimeout(take, 15_000);
  } else if (reply !== 'gives no reply') {
    take();
  }
  if (reply) {
    throw new ApiConnectionError();
  }
  return {status: 200, data: {FormAnswerStatus: 0}};
};

const start = (isOfflineAvailable = true, queues?: RootState['session']['queues']) => {
  const initial = rootReducer(undefined, {type: 'START'});
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(sagas),
    preloadedState: {
      ...initial,
      currentUser: {Id: 11, TenantId: 1} as RootState['currentUser'],
      appSettings: {
        ...initial.appSettings,
        tenantSettings: {...initial.appSettings.tenantSettings, isOfflineAvailable},
      },
      session: {...initial.session, isOpened: true, ...(queues && {queues})},
    },
  });
  sagas.run(formsSaga);
  store.dispatch(setContentInfo({contentId: 103}));
  return store;
};

type Store = ReturnType<typeof start>;

type Question = {control?: number; answerPageId?: number; page?: FakePage};

/** One answer to each question from `control` on. */
const submit = (
  store: Store,
  values: string[],
  {control = 1, answerPageId = 40, page}: Question = {},
) =>
  store.dispatch(
    submitFormAnswers({
      contentFormId: 7,
      newAnswers: values.map((value, index) => ({
        answersData: {FormControlId: control + index, Label: 'Roof', Value: value},
        answerPageId,
        answerInfo: {formName: 'Inspection', label: 'Roof', value, page},
      })),
    }),
  );
const answer = (store: Store, value: string, question?: Question) =>
  submit(store, [value], question);

const shown = (store: Store, control = 1) => {
  const state = store.getState();
  const copies = backupFormAnswersMapSelector(state);
  const found = getAnswers(copies, waitingAnswersSelector(state), 103, [], 7).get(control);
  return found && [found.value, found.status];
};

const waiting = (store: Store) =>
  store.getState().session.queues.formAnswersQueue.map(({answer}) => answer.Value);
const failed = (store: Store) =>
  store
    .getState()
    .session.queues.failedToUploadAnswersList.map(({answerInfo}) => answerInfo.errorMessage);

const settle = () => new Promise(resolve => setTimeout(resolve, 20));

beforeEach(() => {
  replies = [];
  stored = [];
});

it('shows an answer at once, and keeps it when the service has it', async () => {
  const store = start();
  answer(store, 'dry');
  expect(shown(store)).toEqual(['dry', -1]);
  await settle();
  expect(shown(store)).toEqual(['dry', 0]);
  expect(waiting(store)).toEqual([]);
  expect(stored).toMatchObject([{UserId: 11, ContentId: 103, PageId: 40, Timestamp: -1}]);
  expect(signalR.notifyAnswerStatusStatisticsUpdated).toHaveBeenCalledWith(103, 7, 11);
});

it('keeps the record of an answer that waits when another comes: its question is not drawn again', () => {
  const store = start();
  const readFirst = () => {
    const state = store.getState();
    return {
      answer: waitingAnswersSelector(state)[0],
      status: waitingQuestionStatusesSelector(state)[0],
    };
  };
  answer(store, 'dry');
  const before = readFirst();
  answer(store, 'open', {control: 2});
  const after = readFirst();
  expect(after.answer).toBe(before.answer);
  expect(after.status).toBe(before.status);
});

it.each([
  {network: 'with', isOffline: false, outcome: '3 wait, 0 failed'},
  {network: 'without', isOffline: true, outcome: '3 wait, 0 failed'},
])('shows all answers of a form in one step, $network a network', async expected => {
  const store = start(false);
  store.dispatch(initConnectionMode({isOfflineMode: expected.isOffline}));
  const seen = new Set<string>();
  store.subscribe(() => seen.add(`${waiting(store).length} wait, ${failed(store).length} failed`));
  submit(store, ['dry', 'open', 'old']);
  await new Promise(resolve => setTimeout(resolve, 200));
  expect([...seen][1]).toBe(expected.outcome);
});

it('sends each of several quick answers once and in order', async () => {
  const store = start();
  for (const control of [1, 2, 3]) {
    answer(store, `answer ${control}`, {control});
  }
  await settle();
  expect(stored.map(({Value}) => Value)).toEqual(['answer 1', 'answer 2', 'answer 3']);
});

it('a refused answer leaves what the service has, and a newer answer alone', async () => {
  const store = start();
  answer(store, 'dry');
  await settle();
  replies = ['refuses'];
  answer(store, 'damp');
  await settle();
  expect(shown(store)).toEqual(['dry', 0]);
  expect(failed(store)).toEqual(['The form is closed.']);

  replies = ['refuses'];
  answer(store, 'wet');
  answer(store, 'soaked');
  await settle();
  expect(shown(store)).toEqual(['soaked', 0]);
  expect(stored.map(({Value}) => Value)).toEqual(['dry', 'soaked']);
});

it('an answer whose reply was lost is not given twice, also after a restart', async () => {
  const store = start();
  replies = ['takes it, but the reply is lost'];
  answer(store, 'dry');
  // As the app dies before it hears more
  const {queues} = store.getState().session;
  await settle();
  const restarted = start(true, queues);
  expect(shown(restarted)).toEqual(['dry', -1]);
  restarted.dispatch(startProcessingAnswersQueue());
  await settle();
  expect(shown(restarted)).toEqual(['dry', 0]);
  await new Promise(resolve => setTimeout(resolve, 1100));
  expect(waiting(store)).toEqual([]);
  expect(stored).toHaveLength(1);
});

it('an answer is not given twice when an older one came after it', async () => {
  const store = start();
  answer(store, 'dry');
  // As the app dies before it hears more
  const {queues} = store.getState().session;
  await settle();
  stored.push({...stored[0], PageId: 39, CreatedOn: '2026-01-01T00:00:00Z'});
  const restarted = start(true, queues);
  restarted.dispatch(startProcessingAnswersQueue());
  await settle();
  expect(waiting(restarted)).toEqual([]);
  expect(stored).toHaveLength(2);
});

it('an answer goes after the page that it is about, and never without it', async () => {
  const store = start();
  const page = {pageId: 5, isFakePage: true} as FakePage;
  store.dispatch(addPageToPagesQueue(page));
  answer(store, 'dry', {answerPageId: 5, page});
  answer(store, 'open', {control: 2});
  await settle();
  expect(stored.map(({Value}) => Value)).toEqual(['open']);
  expect(waiting(store)).toEqual(['dry']);
  // Deleted while its user was answering once more
  store.dispatch(removePageFromPagesQueue(5));
  answer(store, 'damp', {answerPageId: 5, page});
  await settle();
  expect(stored).toHaveLength(1);
  expect([...waiting(store), ...failed(store)]).toEqual([]);
});

it('an answer waits for an older one whose photo the service may have by now', async () => {
  const store = start();
  const page = {pageId: 5, isFakePage: true, sentAt: Date.now()} as FakePage;
  store.dispatch(addPageToPagesQueue(page));
  answer(store, 'dry', {answerPageId: 5, page});
  answer(store, 'damp');
  await settle();
  expect(stored).toEqual([]);
  expect(waiting(store)).toEqual(['dry', 'damp']);
});

it('counts all answers that go up, also those to one question on many photos', async () => {
  const store = start();
  store.dispatch(initConnectionMode({isOfflineMode: true}));
  for (const answerPageId of [40, 41, 42]) {
    answer(store, `on ${answerPageId}`, {answerPageId});
    // Nobody answers twice in one millisecond.
    await settle();
  }
  const positions = new Set<string | null>();
  store.subscribe(() => positions.add(store.getState().syncProcessing.uploadStateAnswers));
  store.dispatch(initConnectionMode({isOfflineMode: false}));
  store.dispatch(startProcessingAnswersQueue());
  await settle();
  expect([...positions]).toEqual([null, '1/3', '2/3', '3/3']);
});

describe('without an answer of the service', () => {
  const run = (store: Store) => store.dispatch(startProcessingAnswersQueue());
  const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it.each([true, false])('nothing is lost, with offline work or without: %s', async isAvailable => {
    const store = start(isAvailable);
    replies = ['gives no reply'];
    answer(store, 'dry');
    await pass(2000);
    expect(waiting(store)).toEqual(['dry']);
    run(store);
    await pass(2000);
    expect(stored).toEqual([]);
    await pass(20_000);
    run(store);
    await pass(2000);
    expect(stored.map(({Value}) => Value)).toEqual(['dry']);
  });

  it.each([
    ['is told', 'dry, damp'],
    ['is never told', 'damp'],
  ])('a newer answer leaves when the fate of the older one %s', async (fate, expected) => {
    const store = start();
    replies = [fate === 'is told' ? 'takes it late' : 'gives no reply'];
    answer(store, 'dry');
    await pass(2000);
    answer(store, 'damp');
    await pass(10_000);
    expect(stored).toEqual([]);
    await pass(10_000);
    run(store);
    await pass(2000);
    expect(stored.map(({Value}) => Value).join(', ')).toBe(expected);
    expect(waiting(store)).toEqual([]);
    expect(failed(store)).toEqual([]);
  });

  it.each([
    ['its user discards it', cancelSynchronization()],
    ['its page is deleted', removeAnswersFromDeletedPage(40)],
    ['the network goes', disconnect()],
  ])('no second call leaves once %s', async (_, end) => {
    const store = start();
    replies = ['is in trouble'];
    answer(store, 'dry');
    await pass(500);
    store.dispatch(end);
    await pass(60_000);
    expect(stored).toEqual([]);
  });
});
