import {configureStore} from '@reduxjs/toolkit';
import {useEffect, useState} from 'react';
import {Text} from 'react-native';
import {addActionToAnswersQueue, addPageToPagesQueue} from '@/core/actions/queueActions';
import {createPersistor} from '@/core/store/persistence/persistor';
import {restoreState, withRestoredState} from '@/core/store/persistence/restoredReducer';
import {rootReducer} from '@/core/store/rootReducer';
// All code of the app is there, as at a real start.
import '@/shell/entry/start';

const listOf = <Item,>(length: number, create: (id: number) => Item) =>
  Array.from({length}, (_, index) => create(index + 1));

const time = '2026-05-04T09:30:00.000Z';
const createPage = (id: number) => ({
  id,
  name: `Roof, north side ${id}`,
  url: `https://media.example/sessions/5/pages/${id}/full.jpg`,
  thumbnailUrl: `https://media.example/sessions/5/pages/${id}/thumbnail.jpg`,
  createdOn: time,
  ownerId: 7,
  folderId: id % 20,
  size: {width: 1920, height: 1080},
  latitude: 50.11,
  longitude: 8.68,
  tags: ['roof', 'north'],
});
const createAnswer = (id: number) => ({
  id,
  formControlId: id % 400,
  contentFormId: 3,
  pageId: id % 2000,
  value: `Two tiles are broken, ${id}`,
  status: 1,
  createdOn: time,
  userId: 7,
  formTabsIds: [1, 2],
  options: [{id: 1, label: 'Damaged'}],
});
const createMessage = (id: number) => ({
  id,
  chatRoomId: id % 12,
  text: `Please have a look at the chimney as well, ${id}`,
  userId: id % 9,
  createdOn: time,
  isRead: true,
  attachments: [],
});

type Answers = ReturnType<typeof createAnswer>[];

/** As the phone keeps the answers of a session. */
const formsWith = (data: Answers) => ({
  selectedForm: {backupFormAnswers: {5: {lastUpdate: time, data}}},
});

/** What a long day on a large site leaves in the state. */
const largeState = {
  currentContentPages: {pages: {pageList: listOf(2000, createPage)}},
  forms: formsWith(listOf(5000, createAnswer)),
  currentContentMessages: {messages: listOf(3000, createMessage)},
};

const createStore = () =>
  configureStore({
    reducer: withRestoredState(rootReducer),
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}),
  });

/** The times in which the event thread could do nothing else while something ran. */
const holdsDuring = async (run: () => Promise<unknown>) => {
  const {port1, port2} = new MessageChannel();
  const holds: number[] = [];
  let last = performance.now();
  port1.onmessage = () => {
    const now = performance.now();
    holds.push(now - last);
    last = now;
    port2.postMessage(null);
  };
  port2.postMessage(null);
  await run();
  port1.close();
  return holds;
};

const timeOf = async (run: () => unknown) => {
  const before = performance.now();
  await run();
  return performance.now() - before;
};

/** Without the turns in which the machine was busy with something else. */
const usual = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 2];

const WHOLE_TEXT = 'whole-state';

type Show = (result: unknown) => void;

/** Fills the database, then changes one answer after the other. */
const measureSaving = async (show: Show) => {
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restored;
  store.dispatch(restoreState(largeState));
  await persistor.flush();
  const saving: number[] = [];
  const writing: number[] = [];
  let answers = listOf(5000, createAnswer);
  for (const id of listOf(31, index => index * 150)) {
    answers = answers.with(id, {...answers[id], value: 'All tiles are whole'});
    store.dispatch(restoreState({forms: formsWith(answers)}));
    saving.push(Math.max(...(await holdsDuring(persistor.flush))));
    writing.push(await timeOf(() => JSON.stringify(store.getState())));
  }
  localStorage.setItem(WHOLE_TEXT, JSON.stringify(store.getState()));
  show(usual(saving) / usual(writing));
};

/** What a start waits for: from the first question for the state until it is in the store. */
const measureRestoring = async (show: Show) => {
  const store = createStore();
  show(await timeOf(() => createPersistor(store).restored));
};

const measureParsing = async (show: Show) => {
  const text = localStorage.getItem(WHOLE_TEXT) ?? '';
  show(await timeOf(() => JSON.parse(text)));
};

const waitingItems = {
  page: (id: number) => addPageToPagesQueue({...createPage(id), pageId: id} as never),
  answer: (id: number) =>
    addActionToAnswersQueue({answer: {...createAnswer(id), FormControlId: id}} as never),
};

/** How long it takes until another photo or answer is safe beside those that wait already. */
const measureWaiting = (kind: keyof typeof waitingItems, size: number) => async (show: Show) => {
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restored;
  const {session} = rootReducer(undefined, {type: 'START'});
  store.dispatch(restoreState({session}));
  const add = (id: number) => store.dispatch(waitingItems[kind](id));
  listOf(size, add);
  await persistor.flush();
  const times: number[] = [];
  for (const id of listOf(31, index => size + index)) {
    times.push(
      await timeOf(() => {
        add(id);
        return persistor.flush();
      }),
    );
  }
  show(usual(times));
};

const hasOnly = (values: unknown[], value: unknown) => values.every(each => each === value);

/**
 * Each action changes thousands of records in three slices. Shows the number of the last one that
 * is saved; at the start the one that the state is from, or "half" when its slices differ.
 */
const rewriteState = async (show: Show) => {
  const store = createStore();
  const persistor = createPersistor(store);
  await persistor.restored;
  const {currentUser, forms, currentContentPages} = store.getState() as unknown as {
    currentUser: {Id: number} | null;
    forms: {selectedForm: {backupFormAnswers: Record<string, {data: Answers}>}};
    currentContentPages: {pages?: {pageList: {ownerId: number}[]}};
  };
  let action = currentUser?.Id ?? 0;
  const found = [
    ...(forms.selectedForm.backupFormAnswers[5]?.data ?? []).map(({userId}) => userId),
    ...(currentContentPages.pages?.pageList ?? []).map(({ownerId}) => ownerId),
  ];
  if (!hasOnly(found, action) || (action > 0 && found.length !== 7000)) {
    show('half');
    return;
  }
  for (;;) {
    show(action);
    action += 1;
    store.dispatch(
      restoreState({
        currentUser: {Id: action},
        forms: formsWith(listOf(5000, id => ({...createAnswer(id), userId: action}))),
        currentContentPages: {
          pages: {pageList: listOf(2000, id => ({...createPage(id), ownerId: action}))},
        },
      }),
    );
    await persistor.flush();
  }
};

const runs: Record<string, (show: Show) => Promise<void>> = {
  '#saving': measureSaving,
  '#restoring': measureRestoring,
  '#parsing': measureParsing,
  '#rewriting': rewriteState,
  '#page-1000': measureWaiting('page', 1000),
  '#page-10': measureWaiting('page', 10),
  '#answer-1000': measureWaiting('answer', 1000),
  '#answer-10': measureWaiting('answer', 10),
};

/** Does what the address names, in a page that has done nothing else. */
export const StoredState = () => {
  const [result, setResult] = useState('');
  useEffect(() => {
    const show: Show = shown => setResult(String(shown));
    runs[window.location.hash](show).catch(show);
  }, []);
  return <Text role="status">{result}</Text>;
};
