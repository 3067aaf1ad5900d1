import {defaultDatabaseDirectory, openDatabaseAsync, type SQLiteDatabase} from 'expo-sqlite';
import {files} from '../files';
import type {StateDatabase} from './types';

const NAME = 'state.db';

const open = async () => {
  const database = await openDatabaseAsync(NAME);
  try {
    await database.execAsync(
      // Else an iPhone's storage writes in an order of its own, and a battery that gives out meanwhile damages it all.
      `PRAGMA checkpoint_fullfsync = ON;
       PRAGMA journal_mode = WAL;
       CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);`,
    );
    return database;
  } catch (error) {
    // Left open, this connection would be what the library gives to the next `openDatabaseAsync`.
    await database.closeAsync();
    throw error;
  }
};

let opened: Promise<SQLiteDatabase> | undefined;
let lastJob: Promise<unknown> = Promise.resolve();

/** One job at a time: what runs beside an open transaction would become part of it. */
const inTurn = <Result>(job: (database: SQLiteDatabase) => Promise<Result>): Promise<Result> => {
  const result = lastJob.then(async () => {
    opened ??= open();
    try {
      return await job(await opened);
    } catch (error) {
      // A database that could not be opened is tried again by the next job.
      await opened.catch(() => {
        opened = undefined;
      });
      throw error;
    }
  });
  lastJob = result.catch(() => undefined);
  return result;
};

/** Both phones pass on SQLite's own words. Any other trouble, such as a locked phone, may pass. */
const isDamaged = (error: unknown) =>
  /file is not a database|disk image is malformed/.test(String(error));

/** What can still be saved of it may be the only copy of somebody's work: nothing is deleted. */
const setAside = async () => {
  const database = await opened?.catch(() => undefined);
  opened = undefined;
  await database?.closeAsync();
  const path = `file://${defaultDatabaseDirectory}/${NAME}`;
  const newPath = `${path}.damaged-${Date.now()}`;
  // The database itself last: without it, the next start would take the others for leftovers.
  for (const ending of ['-wal', '-shm', '']) {
    if (await files.exists(path + ending)) {
      await files.move(path + ending, newPath + ending);
    }
  }
};

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const readAll = () =>
  inTurn(async database => {
    const rows = await database.getAllAsync<{key: string; value: string}>(
      'SELECT key, value FROM entries',
    );
    return rows.map(({key, value}) => ({key, value: parse(value), length: value.length}));
  });

export const stateDatabase: StateDatabase = {
  /** Each start begins with this, and nothing is written before. */
  readAll: async () => {
    try {
      return await readAll();
    } catch (error) {
      if (!isDamaged(error)) {
        throw error;
      }
      console.warn('The state database is damaged and set aside');
      await setAside();
      return readAll();
    }
  },

  write: ({puts, removes}) =>
    inTurn(database =>
      database.withTransactionAsync(async () => {
        for (const [key, value] of puts) {
          await database.runAsync('INSERT OR REPLACE INTO entries VALUES (?, ?)', key, value);
        }
        for (const key of removes) {
          await database.runAsync('DELETE FROM entries WHERE key = ?', key);
        }
      }),
    ),

  removeTraces: () =>
    inTurn(database => database.execAsync('VACUUM; PRAGMA wal_checkpoint(TRUNCATE);')),
};
