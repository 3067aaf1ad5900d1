import {openDatabaseAsync, type SQLiteDatabase} from 'expo-sqlite';
import type {StateDatabase} from './types';

const open = async () => {
  const database = await openDatabaseAsync('state.db');
  await database.execAsync(
    `PRAGMA journal_mode = WAL;
     CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);`,
  );
  return database;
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

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const stateDatabase: StateDatabase = {
  readAll: () =>
    inTurn(async database => {
      const rows = await database.getAllAsync<{key: string; value: string}>(
        'SELECT key, value FROM entries',
      );
      return rows.map(({key, value}) => ({key, value: parse(value), length: value.length}));
    }),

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
};
