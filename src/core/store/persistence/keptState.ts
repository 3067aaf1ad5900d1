import {shallowEqual} from 'react-redux';
import {persistConfig} from './persistConfig';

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

const mergeSlice = (initial: unknown, stored: unknown) => {
  if (isRecord(initial)) {
    return isRecord(stored) ? {...initial, ...pick(stored, Object.keys(stored))} : initial;
  }
  return Array.isArray(initial) && !Array.isArray(stored) ? initial : stored;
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
    mergeSlice((state as StateRecord)[name], slice),
  ]);
  return {...state, ...Object.fromEntries(merged)};
};
