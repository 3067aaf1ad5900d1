import {createAction, type Reducer} from '@reduxjs/toolkit';
import {mergeStoredState, type StateRecord} from './keptState';

/** The log leaves out actions of this name: they carry the whole state. */
export const restoreState = createAction<StateRecord>('persist/RESTORE');

/** Puts the stored values into the slices once they have been read. */
export const withRestoredState =
  <State extends object>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    state && restoreState.match(action)
      ? mergeStoredState(state, action.payload)
      : reducer(state, action);
