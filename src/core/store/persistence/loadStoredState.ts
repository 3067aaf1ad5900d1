import {error} from '@/core/logging/log';
import {toError} from '@/core/store/workflows';
import {keyValueStorage} from '@/platform/keyValueStorage';
import {stateDatabase} from '@/platform/stateDatabase';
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

/** It may lie there whole: a phone that hasn't been unlocked yet can't read it. */
class UnreadableState extends Error {}

const readAll = async () => {
  try {
    const entries = new Map((await stateDatabase.readAll()).map(entry => [entry.key, entry]));
    const oldRecord = entries.has(ROOT_KEY) ? null : await keyValueStorage.read(OLD_RECORD_KEY);
    return {entries, oldRecord};
  } catch (thrown) {
    throw new UnreadableState(toError(thrown).message);
  }
};

const parseOldRecord = (text: string | null) => {
  if (text === null) {
    return undefined;
  }
  const {version, ...state} = JSON.parse(text);
  return migrateState(state, version);
};

/**
 * Fails only when nothing can be read now. A damaged state is given up: the app must start, if need
 * be without it.
 */
export const loadStoredState = async (): Promise<StoredState> => {
  const {entries, oldRecord} = await readAll();
  const keys = [...entries.keys()];
  try {
    if (!entries.has(ROOT_KEY)) {
      return {state: parseOldRecord(oldRecord), keys};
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
