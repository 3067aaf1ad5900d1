import type {StateRecord} from './keptState';
import {persistConfig} from './persistConfig';
import {persistMigrations} from './persistMigrations';

/** Brings a state from the version that wrote it up to the present one. */
export const migrateState = (state: StateRecord, version: unknown): StateRecord => {
  const steps = Object.keys(persistMigrations).map(Number);
  if (typeof version !== 'number' || version > persistConfig.version) {
    throw new Error(`its version ${version} is unknown`);
  }
  return steps
    .filter(step => step > version)
    .reduce((migrated, step) => persistMigrations[step](migrated), state);
};
