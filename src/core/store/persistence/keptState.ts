import {shallowEqual} from 'react-redux';
import {persistConfig} from './persistConfig';
import {nodeKind} from './stateTree';

export type StateRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is StateRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const pick = (record: StateRecord, names: readonly string[]): StateRecord =>
  Object.fromEntries(
    names.filter(name => record[name] !== undefined).map(name => [name, record[name]]),
  );

const keptSettings = (appSettings: unknown) =>
  pick(isRecord(appSettings) ? appSettings : {}, persistConfig.appSettings);

/** What is written of a state: the same object as before when nothing of it has changed. */
export const keepState = (state: StateRecord, previous: StateRecord): StateRecord => {
  const kept = pick(state, persistConfig.slices);
  const settings = keptSettings(state.appSettings);
  kept.appSettings = shallowEqual(settings, previous.appSettings) ? previous.appSettings : settings;
  return shallowEqual(kept, previous) ? previous : kept;
};

/**
 * A stored value in the shape that the state has today: a record has all members that it begins with, at
 * every depth, and stays a record; a list stays a list. So a member can be added to a slice without a thought
 * for the states that were stored without it.
 */
const inTodaysShape = (initial: unknown, stored: unknown): unknown => {
  const kind = nodeKind(initial);
  if (kind === undefined || stored === initial) {
    return stored;
  }
  if (kind !== nodeKind(stored)) {
    return initial;
  }
  if (!isRecord(initial) || !isRecord(stored)) {
    return stored;
  }
  const mended = Object.entries(initial)
    .map(([name, value]) => [name, withDefault(value, stored[name])] as const)
    .filter(([name, value]) => value !== stored[name]);
  // The same object, where it was right: it needn't be saved again.
  return mended.length > 0 ? {...stored, ...Object.fromEntries(mended)} : stored;
};

const withDefault = (initial: unknown, stored: unknown) =>
  stored === undefined ? initial : inTodaysShape(initial, stored);

/** The state as if nothing had been kept, and this run were the same. */
export const forgetKeptState = <State extends object>(state: State, initial: State): State => {
  const {appSettings} = state as StateRecord;
  const {appSettings: initialSettings, ...slices} = pick(
    initial as StateRecord,
    persistConfig.slices,
  );
  return {
    ...state,
    ...slices,
    appSettings: {...(appSettings as StateRecord), ...keptSettings(initialSettings)},
  };
};

/** Stored values replace initial ones; what an older version didn't know keeps its initial value. */
export const mergeStoredState = <State extends object>(
  state: State,
  stored: StateRecord,
): State => {
  const slices = pick(
    {...stored, appSettings: keptSettings(stored.appSettings)},
    persistConfig.slices,
  );
  const merged = Object.entries(slices).map(([name, slice]) => [
    name,
    inTodaysShape((state as StateRecord)[name], slice),
  ]);
  return {...state, ...Object.fromEntries(merged)};
};
