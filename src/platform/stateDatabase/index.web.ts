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

let opened: Promise<IDBDatabase> | undefined;
const forget = () => {
  opened = undefined;
};

/** Ends when the transaction has ended, not with its last request: only then is the change kept. */
const inTransaction = async <Result>(
  mode: IDBTransactionMode,
  work: (entries: IDBObjectStore) => () => Result,
): Promise<Result> => {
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
      const keys = entries.getAllKeys();
      const values = entries.getAll();
      return () => keys.result.map((key, index) => [String(key), values.result[index]]);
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
