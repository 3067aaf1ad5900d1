/*
 * Runs the persistor against a database that is a map in memory, and checks what a later start
 * finds there. A test starts an app, changes its store, saves, and then starts a second app over
 * the same entries, which stands for a restart. Between the two it may damage the entries, let
 * writes or reads fail, or look at what was written. The maps outlive an app but not a test: they
 * are emptied before the next one, together with the mocks' behaviour.
 */
import {configureStore, createAction} from '@reduxjs/toolkit';
import {error} from '@/core/logging/log';
import {stateDatabase} from '@/platform/stateDatabase';
import type {StateChanges} from '@/platform/stateDatabase/types';
import {persistConfig} from './persistConfig';
import {createPersistor} from './persistor';
import {withRestoredState} from './restoredReducer';

/**
 * Jest moves the `jest.mock` calls above the imports and lets their factories use outer variables
 * if the names start with `mock`. The maps are touched when a mocked function is called, not while
 * the factories run, so they exist by then.
 */
const mockEntries = new Map<string, string>();
const mockOldRecords = new Map<string, string>();
/**
 * Parses the entries anew at each read, so a restarted app shares no objects with the one that
 * saved them.
 */
const mockReadAll = () =>
  [...mockEntries].map(([key, text]) => {
    // Stays undefined for a damaged text; the entry is still listed, with its length.
    let value: unknown;
    try {
      value = JSON.parse(text);
    } catch {
      // A damaged text says nothing.
    }
    return {key, value, length: text.length};
  });
jest.mock('@/core/logging/log', () => ({error: jest.fn()}));
jest.mock('@/platform/keyValueStorage', () => ({
  keyValueStorage: {
    read: async (key: string) => mockOldRecords.get(key) ?? null,
    remove: async (key: string) => mockOldRecords.delete(key),
  },
}));
// The bare mocks get their behaviour in `beforeEach`, so a test can replace it for itself.
jest.mock('@/platform/stateDatabase', () => ({
  stateDatabase: {readAll: jest.fn(), write: jest.fn()},
}));

const database = jest.mocked(stateDatabase);
/**
 * Has no await, so the entries change as soon as it is called. Removes come after puts: a key in
 * both would be gone.
 */
const storeChanges = async ({puts, removes}: StateChanges) => {
  for (const [key, value] of puts) {
    mockEntries.set(key, value);
  }
  for (const key of removes) {
    mockEntries.delete(key);
  }
};

// An app of a former test must not save into the next one.
afterEach(() => jest.clearAllTimers());
beforeEach(() => {
  // The clock also runs on with real time. So the short pauses inside a save end without help,
  // while a test can still jump over seconds.
  jest.useFakeTimers({advanceTimers: true});
  mockEntries.clear();
  mockOldRecords.clear();
  jest.mocked(error).mockClear();
  // `mockReset` also takes away a failure that an earlier test has set, such as a database that
  // can't be read.
  database.readAll.mockReset().mockImplementation(async () => mockReadAll());
  database.write.mockReset().mockImplementation(storeChanges);
});

type State = Record<string, unknown>;
const change = createAction<State>('CHANGE');
const noWork = {
  pagesQueue: [],
  formAnswersQueue: [],
  failedToUploadPagesList: [],
  failedToUploadAnswersList: [],
};
/**
 * Mixes members that are kept with others that aren't: `login` and `isInitializingApp` are missing
 * in `persistConfig` and must come back with these values.
 */
const initialState: State = {
  appSettings: {isLoggedIn: false, isInitializingApp: true, offlineMode: {isOffline: false}},
  currentUser: null,
  currentContentUsers: [],
  session: {
    content: null,
    queues: noWork,
    loading: true,
  },
  forms: {keptAnswers: {byPlace: {}}},
  unsentMessages: {messages: []},
  login: {isProcessing: false},
};

/** An app as it starts: the same database, a new store. */
const start = async () => {
  // Slices are replaced whole, not merged. A session set without `loading` is saved without it, so
  // its return after a restart is the work of restoring.
  const reducer = (state: State = initialState, action: unknown) =>
    change.match(action) ? {...state, ...action.payload} : state;
  const store = configureStore({
    reducer: withRestoredState(reducer),
    // Both checks walk through the whole state, which is large here, and the first would complain
    // of the Map and the Set in one of the cases.
    middleware: getDefault => getDefault({serializableCheck: false, immutableCheck: false}),
  });
  const persistor = createPersistor(store);
  // Settles after a failed read too, so an app can also be started without its state.
  await persistor.restored;
  return {
    getState: store.getState,
    persistor,
    // Leaves the saving to the persistor's own timer, while `save` below asks for it at once.
    set: (state: State) => store.dispatch(change(state)),
    save: async (state: State) => {
      store.dispatch(change(state));
      // Gives false for a failed write instead of throwing, so `save` settles either way.
      await persistor.flush();
    },
  };
};

const answers = (count: number) =>
  Array.from({length: count}, (_, id) => ({id, text: `Answer ${id}`, places: [id, {page: id}]}));
const byId = <Item extends {id: number}>(items: Item[]) =>
  Object.fromEntries(items.map(item => [item.id, item]));

it('gives the kept slices back after a restart, and initial values for the rest', async () => {
  const app = await start();
  await app.save({
    appSettings: {isLoggedIn: true, isInitializingApp: false, offlineMode: {isOffline: true}},
    currentUser: {Id: 7},
    session: {content: {contentId: 5}, queues: {...noWork, formAnswersQueue: answers(3)}},
    login: {isProcessing: true},
  });
  expect((await start()).getState()).toEqual({
    ...initialState,
    appSettings: {isLoggedIn: true, isInitializingApp: true, offlineMode: {isOffline: true}},
    currentUser: {Id: 7},
    session: {
      content: {contentId: 5},
      queues: {...noWork, formAnswersQueue: answers(3)},
      loading: true,
    },
  });
});

describe('a large state', () => {
  // Shared by the cases, so that unchanged items are the same objects from one save to the next.
  const many = answers(5000);
  // The same items lie here twice, by id in `forms` and as a list in `session`. The second save
  // changes the list alone.
  const place = (items: unknown[]) => ({
    forms: {answers: byId(many), tabs: [1]},
    session: {queues: {...noWork, items}},
  });
  const edited = {id: 2500, text: 'New'};

  it.each([
    ['an item is changed', many.with(2500, edited as never)],
    ['one is added in front', [edited, ...many]],
    ['one is added behind', [...many, edited]],
    ['the first has been uploaded', many.slice(1)],
    ['one in the middle is gone', many.toSpliced(2500, 1)],
    ['two far apart are changed', many.with(1, edited as never).with(4990, edited as never)],
    ['all are gone', []],
    ['a member has another kind', {nothing: null}],
    ['a map and a set lie in it', [{ids: new Set([1, 2]), byId: new Map([[1, {a: 1}]])}, ...many]],
  ])('%s: writes only what changed, and restores it whole', async (_, items) => {
    const app = await start();
    await app.save(place(many));
    const whole = JSON.stringify(place(many)).length;
    // Forgets the calls of the first save, but keeps the behaviour.
    database.write.mockClear();

    await app.save({session: place(items as unknown[]).session});
    const texts = database.write.mock.calls.flatMap(([{puts}]) => puts.map(([, text]) => text));
    expect(database.write).toHaveBeenCalledTimes(1);
    // The two copies are of similar length, so a quarter is about half of one: writing the list
    // anew would exceed it.
    expect(texts.join('').length).toBeLessThan(whole / 4);
    const {session, forms} = (await start()).getState();
    expect(session).toEqual({
      ...(initialState.session as State),
      ...place(items as unknown[]).session,
    });
    expect(forms).toEqual({...(initialState.forms as State), ...place([]).forms});
  });

  it('stays in few entries when a list grows one by one, at either end', async () => {
    const app = await start();
    let items: unknown[] = [];
    for (const item of many.slice(0, 600)) {
      // Odd ids go behind, even ones in front: after four items the order is 2, 0, 1, 3.
      items = item.id % 2 ? [...items, item] : [item, ...items];
      await app.save({session: {queues: {formAnswersQueue: items}}});
    }
    // There are 600 saves with one new item each, so entries have to be joined as the list grows.
    expect(mockEntries.size).toBeLessThan(60);
    expect((await start()).getState().session).toMatchObject({
      queues: {formAnswersQueue: items},
    });
  });
});

it('saves by itself, one transaction after the other, and tries a failed one again', async () => {
  const app = await start();
  // Lets the save that follows a start pass, so that it isn't counted below.
  await jest.advanceTimersByTimeAsync(100);
  // Fails once; the next write is stored as usual.
  database.write.mockClear().mockRejectedValueOnce(new Error('The disk is full'));
  app.set({currentUser: {Id: 1}});
  // Falls into the delay that the first change began, so one write covers both and takes the later
  // user.
  app.set({currentUser: {Id: 2}});
  expect(database.write).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(100);
  expect(error).toHaveBeenCalledWith("The state can't be saved: The disk is full");
  // The retry comes 5000 ms after the failure. The two writes are the failed one and this.
  await jest.advanceTimersByTimeAsync(6000);
  expect(database.write).toHaveBeenCalledTimes(2);
  expect((await start()).getState().currentUser).toEqual({Id: 2});
});

it.each([
  {writes: [true, true], found: 'last'},
  {writes: [false, true], found: 'last'},
  {writes: [true, false], found: 'first'},
])('a save waits for none before it, and is right whichever succeed: $writes', async expected => {
  const many = answers(2000);
  const states = {
    first: {currentUser: {Id: 1}, session: {queues: {items: many.slice(1)}}},
    // The same objects as at the beginning, whose entries the first write removes.
    last: {currentUser: {Id: 2}, session: {queues: {items: many}}},
  };
  const app = await start();
  await app.save({session: {queues: {items: many}}});

  const endings: ((isKept: boolean) => Promise<void>)[] = [];
  // Holds a write open until the test ends it. Its changes reach the entries at that moment, or
  // not at all.
  database.write.mockImplementation(
    changes =>
      new Promise((resolve, reject) => {
        endings.push(async isKept => {
          await (isKept ? storeChanges(changes) : undefined);
          isKept ? resolve() : reject(new Error('The disk is full'));
        });
      }),
  );
  const saves = [app.save(states.first)];
  await jest.advanceTimersByTimeAsync(10);
  saves.push(app.save(states.last));
  await jest.advanceTimersByTimeAsync(10);
  // Both writes are under way though neither has ended.
  expect(endings).toHaveLength(2);
  for (const [index, isKept] of expected.writes.entries()) {
    await endings[index](isKept);
  }
  await Promise.all(saves);
  // If the first write succeeds and the second fails, user 1 is found. The retry is 5000 ms away
  // and doesn't touch this check.
  expect((await start()).getState()).toMatchObject(states[expected.found as 'first' | 'last']);
});

it.each([
  ['damaged text', () => mockEntries.set('root', '{"version":38,"kind":"rec')],
  [
    'a missing part',
    () => mockEntries.delete([...mockEntries.keys()].find(key => key !== 'root') ?? ''),
  ],
  [
    'a newer version',
    () =>
      mockEntries.set(
        'root',
        (mockEntries.get('root') ?? '').replace(`${persistConfig.version}`, '999'),
      ),
  ],
  [
    'an old record that is no JSON',
    () => {
      // With the entries gone, the next start has the old record to go by.
      mockEntries.clear();
      mockOldRecords.set('persist-root', 'Mrs Smith');
    },
  ],
])('%s: starts anew, says so, and leaves nothing of it behind', async (_, damage) => {
  await (await start()).save({currentUser: {Id: 7}});
  damage();
  const app = await start();
  expect(app.getState()).toEqual(initialState);
  expect(jest.mocked(error).mock.calls).toEqual([
    [expect.stringMatching(/^The stored state can't be used/)],
  ]);
  // A parser's message may quote the text it failed on, and the log must not show what users have
  // stored.
  expect(jest.mocked(error).mock.calls[0][0]).not.toContain('Smith');

  await app.save({currentUser: {Id: 8}});
  expect(mockOldRecords.size).toBe(0);
  expect((await start()).getState().currentUser).toEqual({Id: 8});
  // The restart after the new save reports nothing more, so the damage is gone for good.
  expect(error).toHaveBeenCalledTimes(1);
});

it('gives records of an older shape what they lack, at every depth', async () => {
  await (await start()).save({
    appSettings: {isLoggedIn: true, offlineMode: null},
    session: {content: {contentId: 5}, queues: {formAnswersQueue: answers(1), pagesQueue: {}}},
  });
  // A null and a record in the place of a list give way to the initial values, as do the two
  // queues that were missing.
  expect((await start()).getState()).toMatchObject({
    appSettings: {isLoggedIn: true, offlineMode: {isOffline: false}},
    session: {content: {contentId: 5}, queues: {...noWork, formAnswersQueue: answers(1)}},
  });
});

it('writes nothing over a state that cannot be read now, and reads it again', async () => {
  await (await start()).save({currentUser: {Id: 7}});
  database.write.mockClear();
  database.readAll.mockRejectedValue(new Error('unable to open database file'));
  const app = await start();
  expect(app.getState().currentUser).toBeNull();
  // There is no saver before a successful read, so this writes nothing. It also marks a sign-in as
  // under way, which matters below.
  await app.save({login: {isProcessing: true}});
  // Long enough for several late attempts, which are 5000 ms apart.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(database.write).not.toHaveBeenCalled();

  database.readAll.mockImplementation(async () => mockReadAll());
  await jest.advanceTimersByTimeAsync(5000);
  // The database can be read again, but the sign-in still holds the state back.
  expect(app.getState().currentUser).toBeNull();
  app.set({login: {isProcessing: false}});
  await jest.advanceTimersByTimeAsync(5000);
  // Settles because nobody had signed in; otherwise it would stay pending.
  await app.persistor.restoredLate;
  expect(app.getState().currentUser).toEqual({Id: 7});
  await app.save({currentUser: {Id: 8}});
  expect((await start()).getState().currentUser).toEqual({Id: 8});
});

it('takes over the record of an earlier version, once', async () => {
  // Version 31 is the last one before the token is dropped, so steps 32 to 43 run on this record.
  mockOldRecords.set(
    'persist-root',
    JSON.stringify({
      version: 31,
      appSettings: {isLoggedIn: true, token: 'abc'},
      currentUser: {Id: 7},
    }),
  );
  const app = await start();
  expect(app.getState()).toMatchObject({appSettings: {isLoggedIn: true}, currentUser: {Id: 7}});
  await app.save({});
  expect(mockOldRecords.size).toBe(0);
  // Looks at the raw texts: the token must be missing on the disk, not merely in the store.
  expect([...mockEntries.values()].join()).not.toContain('abc');
  expect((await start()).getState()).toEqual(app.getState());
});
