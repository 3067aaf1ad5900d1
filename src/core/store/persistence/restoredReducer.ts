import {createAction, type Reducer} from '@reduxjs/toolkit';
import {mergeStoredState, type StateRecord} from './keptState';

/** The log leaves out actions of this name: they carry the whole state. */
export const restoreState = createAction<StateRecord>('persist/RESTORE');

/** Puts the stored values into the slices once they have been read. Each slice then hears of it. */
export const withRestoredState =
  <State extends object>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    state && restoreState.match(action)
      ? reducer(mergeStoredState(state, action.payload), action)
      : reducer(state, action);

/**
 * For what tells of this run alone, such as `isProcessing` or `isRefreshing` in a slice that is kept:
 * after a restart it has its initial value again, or a spinner would turn for ever.
 *
 *     export const formsReducer = forgetAtRestart(['isProcessing'], createReducer(...));
 */
export const forgetAtRestart =
  <State extends object>(names: (keyof State)[], reducer: Reducer<State>): Reducer<State> =>
  (state, action) => {
    if (!state || !restoreState.match(action)) {
      return reducer(state, action);
    }
    const initial = reducer(undefined, action);
    return {...state, ...Object.fromEntries(names.map(name => [name, initial[name]]))};
  };
