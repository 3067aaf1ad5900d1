import type {StateDatabase} from './types';

const DATABASE = 'client-state';
const STORE = 'entries';

const open = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    request.onsuccess = () => {
      const database = request.result;
      // The browser closes a database whose files are cleared, and another tab may want a newer one.
      database.onclose = forget;
      database.onversionchange = () => {
        database.close();
        forget();
      };
      resolve(database);
    };
    request.onblocked = () =>
      reject(new Error('The stored state is in use by another tab. Close it and try again.'));
    request.onerror = () =>
      reject(new Error(`The stored state cannot be opened: ${request.error?.message}`));
  });

/**
 * The tabs of a browser share the database, and each would write its state over that of the others.
 * The first one has it until it is closed.
 */
const claim = () =>
  new Promise<void>((resolve, reject) => {
    const keep = () => {
      resolve();
      return new Promise<void>(() => undefined);
    };
    // A page that is being reloaded holds it for a moment longer.
    const signal = AbortSignal.timeout(1000);
    navigator.locks
      .request(DATABASE, {signal}, keep)
      .catch(() => reject(new Error('another tab of this browser uses it')));
  });

let claimed: Promise<void> | undefined;
let opened: Promise<IDBDatabase> | undefined;
const forget = () => {
  opened = undefined;
};

/** Ends when the transaction has ended, not with its last request: only then is the change kept. */
const inTransaction = async <Result>(
  mode: IDBTransactionMode,
  work: (entries: IDBObjectStore) => () => Result,
): Promise<Result> => {
  claimed ??= claim();
  await claimed;
  opened ??= open();
  const database = await opened.catch(error => {
    forget();
    throw error;
  });
  return new Promise((resolve, reject) => {
    // "strict": a change counts as kept when it is on the disk, so a dead battery takes none back.
    const transaction = database.transaction(STORE, mode, {durability: 'strict'});
    const takeResult = work(transaction.objectStore(STORE));
    transaction.oncomplete = () => resolve(takeResult());
    transaction.onabort = () =>
      reject(new Error(`The state cannot be stored: ${transaction.error?.message ?? 'aborted'}`));
  });
};

export const stateDatabase: StateDatabase = {
  readAll: () =>
    inTransaction('readonly', entries => {
      const rows: [string, string][] = [];
      const keys = entries.getAllKeys();
      // Asked for one by one they come several times faster than as one list.
      keys.onsuccess = () => {
        for (const key of keys.result) {
          const value = entries.get(key);
          value.onsuccess = () => rows.push([String(key), value.result]);
        }
      };
      return () => rows;
    }),

  write: ({puts, removes}) =>
    inTransaction('readwrite', entries => {
      for (const [key, value] of puts) {
        entries.put(value, key);
      }
      for (const key of removes) {
        entries.delete(key);
      }
      return () => undefined;
    }),

  clear: () =>
    inTransaction('readwrite', entries => {
      entries.clear();
      return () => undefined;
    }),
};
