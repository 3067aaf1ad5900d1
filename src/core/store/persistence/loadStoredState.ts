import {error} from '@/core/logging/log';
import {toError} from '@/core/store/workflows';
import {keyValueStorage} from '@/platform/keyValueStorage';
import {stateDatabase} from '@/platform/stateDatabase';
import type {StoredEntry} from '@/platform/stateDatabase/types';
import type {StateRecord} from './keptState';
import {migrateState} from './migrateState';
import type {StateNode} from './stateTree';
import {getEntry, readTree, type StoredNode} from './storedTree';

/** Names the chunks of the whole state. A save ends with writing it anew. */
export const ROOT_KEY = 'root';
/** Where earlier versions kept their state: one text with a member for each slice. */
export const OLD_RECORD_KEY = 'persist-root';

type StoredRoot = StoredNode & {version: number};

export type StoredState = {
  /** Brought up to the present version. Undefined when there is none, or none that can be used. */
  state?: StateRecord;
  /** As it lies in the database. */
  tree?: StateNode;
  keys: string[];
};

const READ_ATTEMPTS = 3;
const READ_PAUSE = 500;

/** A database that is only busy must not cost the user the work that it holds. */
const readEntries = async (attempt = 1): Promise<StoredEntry[]> => {
  try {
    return await stateDatabase.readAll();
  } catch (thrown) {
    if (attempt === READ_ATTEMPTS) {
      throw thrown;
    }
    await new Promise(resolve => setTimeout(resolve, READ_PAUSE));
    return readEntries(attempt + 1);
  }
};

const readOldRecord = async () => {
  const text = await keyValueStorage.read(OLD_RECORD_KEY);
  if (text === null) {
    return undefined;
  }
  const {version, ...state} = JSON.parse(text);
  return migrateState(state, version);
};

/** Never fails: the app must start, if need be without its former state. */
export const loadStoredState = async (): Promise<StoredState> => {
  let keys: string[] = [];
  try {
    const entries = new Map((await readEntries()).map(entry => [entry.key, entry]));
    keys = [...entries.keys()];
    if (!entries.has(ROOT_KEY)) {
      return {state: await readOldRecord(), keys};
    }
    const {version, ...storedTree} = getEntry<StoredRoot>(entries, ROOT_KEY).value;
    const tree = readTree(storedTree, entries);
    return {state: migrateState(tree.value as StateRecord, version), tree, keys};
  } catch (thrown) {
    // The message of a syntax error quotes the text, which can be anything that a user wrote.
    const reason = thrown instanceof SyntaxError ? 'it is damaged' : toError(thrown).message;
    error(`The stored state can't be used, the app starts without it: ${reason}`);
    return {keys};
  }
};
