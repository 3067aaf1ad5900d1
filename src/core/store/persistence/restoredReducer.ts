import {createAction, type Reducer} from '@reduxjs/toolkit';
import {forgetKeptState, mergeStoredState, type StateRecord} from './keptState';

/** The log leaves out actions of this name: they carry the whole state. */
export const restoreState = createAction<StateRecord>('persist/RESTORE');

/** The same, when the app has had to start without its state: somebody may have worked since. */
export const restoreStateLate = createAction<StateRecord>('persist/RESTORE_LATE');

/** Slices hear of it when the app has had two states. What was captured in the other one is added. */
export const joinWork = createAction<{other: StateRecord; isNewer: boolean}>('persist/JOIN_WORK');

/** Puts the stored values into the slices once they have been read. Each slice then hears of it. */
export const withRestoredState = <State extends object>(
  reducer: Reducer<State>,
): Reducer<State> => {
  const restore = (state: State, stored: StateRecord) =>
    reducer(mergeStoredState(state, stored), restoreState(stored));

  return (state, action) => {
    if (state && restoreState.match(action)) {
      return restore(state, action.payload);
    }
    if (state && restoreStateLate.match(action)) {
      const anew = forgetKeptState(state, reducer(undefined, action));
      const restored = restore(anew, action.payload);
      // Somebody has signed in meanwhile: their state stays, and the stored work is joined to it.
      const {isLoggedIn} = (state as StateRecord).appSettings as {isLoggedIn: boolean};
      return isLoggedIn
        ? reducer(state, joinWork({other: restored as StateRecord, isNewer: false}))
        : reducer(restored, joinWork({other: state as StateRecord, isNewer: true}));
    }
    return reducer(state, action);
  };
};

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
