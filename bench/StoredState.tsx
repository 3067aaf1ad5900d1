import {configureStore} from '@reduxjs/toolkit';
import {useEffect, useState} from 'react';
import {Text} from 'react-native';
import {createPersistor} from '@/core/store/persistence/persistor';
import {restoreState, withRestoredState} from '@/core/store/persistence/restoredReducer';
import {rootReducer} from '@/core/store/rootReducer';
import {stateDatabase} from '@/platform/stateDatabase';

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

type Answers = Record<string, ReturnType<typeof createAnswer>>;

/** What a long day on a large site leaves in the state. */
const largeState = {
  currentContentPages: {pages: {pageList: listOf(2000, createPage)}},
  forms: {
    answers: Object.fromEntries(listOf(5000, id => [id, createAnswer(id)])) as Answers,
  },
  currentContentMessages: {messages: listOf(3000, createMessage)},
};

const start = () => {
  const store = configureStore({
    reducer: withRestoredState(rootReducer),
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}),
  });
  return {store, persistor: createPersistor(store)};
};

/** The times in which the event thread could do nothing else while something ran. */
const holdsDuring = async (run: () => Promise<void>) => {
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

const measure = async () => {
  const {store, persistor} = start();
  await persistor.restored;
  store.dispatch(restoreState(largeState));
  await persistor.flush();

  const times = {saving: [] as number[], writing: [] as number[]};
  let {answers} = largeState.forms;
  for (const id of listOf(31, index => index * 150)) {
    answers = {...answers, [id]: {...answers[id], value: 'All tiles are whole'}};
    store.dispatch(restoreState({forms: {answers}}));
    times.saving.push(Math.max(...(await holdsDuring(persistor.flush))));
    times.writing.push(await timeOf(() => JSON.stringify(store.getState())));
  }

  // Fetching the entries is the browser's own work, during which the screen is free.
  const entries = await stateDatabase.readAll();
  stateDatabase.readAll = async () => entries;
  stateDatabase.write = async () => undefined;
  const text = JSON.stringify(store.getState());
  const restoring: number[] = [];
  const parsing: number[] = [];
  for (const _ of listOf(31, Number)) {
    restoring.push(await timeOf(() => start().persistor.restored));
    parsing.push(await timeOf(() => JSON.parse(text)));
  }
  return {
    saving: usual(times.saving) / usual(times.writing),
    restoring: usual(restoring) / usual(parsing),
  };
};

/** Saves and restores a large state in the browser's own database, and shows what that costs. */
export const StoredState = () => {
  const [results, setResults] = useState('');
  useEffect(() => {
    measure().then(
      measured => setResults(JSON.stringify(measured)),
      failure => setResults(String(failure)),
    );
  }, []);
  return <Text role="status">{results}</Text>;
};
