import type {StateChanges, StateDatabase, StoredEntry} from './types';

const DATABASE = 'client-state';
const STORE = 'entries';
/**
 * From this length on, Chromium keeps a value in a file of its own and gives it back several times
 * faster than a somewhat shorter one. So those are filled up with blanks, which JSON allows.
 */
const FILE_LENGTH = 65_537;
const SHORT_LENGTH = 10_000;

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

/** A page that is being reloaded holds the state for a moment longer. */
const LONGEST_RELOAD = 3000;

const isTaken = async () => {
  const {held = []} = await navigator.locks.query();
  return held.some(({name}) => name === DATABASE);
};

const inUse = () => new Error('another tab of this browser uses it');

/**
 * The tabs of a browser share the database, and each would write its state over that of the others.
 * The first one has it until it is closed. Only a tab that really has it counts: a busy machine can
 * take seconds to hand out what is free.
 */
const claim = () =>
  new Promise<void>((resolve, reject) => {
    const waiting = new AbortController();
    const giveUpIfTaken = async () => {
      if (await isTaken()) {
        waiting.abort();
      }
    };
    const timer = setTimeout(giveUpIfTaken, LONGEST_RELOAD);
    const keep = () => {
      clearTimeout(timer);
      resolve();
      return new Promise<void>(() => undefined);
    };
    navigator.locks.request(DATABASE, {signal: waiting.signal}, keep).catch(() => reject(inUse()));
  });

/**
 * For a tab that was refused: the other one may be closed by now. But it may also be reloading, or
 * away at the sign-in page, and must find its state when it is back. So only a tab that shows takes
 * the state, and only if it stays free.
 */
const claimAgain = async () => {
  const isFree = async () => !document.hidden && !(await isTaken());
  if (await isFree()) {
    await new Promise(resolve => setTimeout(resolve, LONGEST_RELOAD));
    if (await isFree()) {
      return claim();
    }
  }
  throw inUse();
};

let wasRefused = false;
let claimed: Promise<void> | undefined;
const forgetClaim = () => {
  wasRefused = true;
  claimed = undefined;
};
let opened: Promise<IDBDatabase> | undefined;
const forget = () => {
  opened = undefined;
};

const begin = async (mode: IDBTransactionMode) => {
  claimed ??= wasRefused ? claimAgain() : claim();
  claimed.catch(forgetClaim);
  opened ??= open();
  opened.catch(forget);
  const [database] = await Promise.all([opened, claimed]);
  // "strict": a change counts as kept when it is on the disk, so a dead battery takes none back.
  const transaction = database.transaction(STORE, mode, {durability: 'strict'});
  const hasFailed = new Promise<never>((_, reject) => {
    transaction.onabort = () =>
      reject(new Error(`The stored state is out of reach: ${transaction.error?.message}`));
  });
  return {transaction, entries: transaction.objectStore(STORE), hasFailed};
};

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const readEntries = async () => {
  const {entries, hasFailed} = await begin('readonly');
  const read = new Promise<StoredEntry[]>(resolve => {
    const rows: StoredEntry[] = [];
    const keys = entries.getAllKeys();
    keys.onsuccess = () => {
      if (keys.result.length === 0) {
        resolve(rows);
      }
      // Asked for one by one they come several times faster than as one list, and each is parsed
      // while the next is on its way.
      for (const key of keys.result) {
        const value: IDBRequest<string> = entries.get(key);
        value.onsuccess = () => {
          const text = value.result;
          rows.push({key: String(key), value: parse(text), length: text.length});
          if (rows.length === keys.result.length) {
            resolve(rows);
          }
        };
      }
    };
  });
  return Promise.race([read, hasFailed]);
};

/** Ends with the transaction, not with its last request: only then is the change kept. */
const write = async ({puts, removes}: StateChanges) => {
  const {transaction, entries, hasFailed} = await begin('readwrite');
  for (const [key, text] of puts) {
    entries.put(text.length > SHORT_LENGTH ? text.padEnd(FILE_LENGTH) : text, key);
  }
  for (const key of removes) {
    entries.delete(key);
  }
  // Said now, or a page that is closed this moment would take it back.
  transaction.commit();
  const isKept = new Promise<void>(resolve => {
    transaction.oncomplete = () => resolve();
  });
  return Promise.race([isKept, hasFailed]);
};

const createDatabase = (): StateDatabase => {
  /** Read before `readAll` is called, and given to its first call alone. */
  let readAhead: Promise<StoredEntry[]> | undefined = readEntries();
  // `readAll` passes a failure on.
  readAhead.catch(() => undefined);
  return {
    readAll: () => {
      const entries = readAhead ?? readEntries();
      readAhead = undefined;
      return entries;
    },
    write,
    // Browsers clean up by themselves.
    removeTraces: async () => undefined,
  };
};

declare global {
  var earlyStateDatabase: StateDatabase | undefined;
}

/**
 * This file runs twice: in a script of the page itself, while the rest of the code is still on its
 * way (see scripts/build.mjs), and as a part of that code, which takes over what the first one has
 * begun to read. So it imports nothing.
 */
globalThis.earlyStateDatabase ??= createDatabase();
export const stateDatabase = globalThis.earlyStateDatabase;
