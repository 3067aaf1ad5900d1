import type {Reducer, UnknownAction} from '@reduxjs/toolkit';
import {shallowEqual} from 'react-redux';
import {resetAppData} from '@/core/actions/appActions';
import {getUserSuccess} from '@/core/actions/loginActions';
import {discardWaitingWork} from '@/core/actions/sessionActions';
import {getWorkOwner} from '@/core/records/currentUser';
import {isRecord, type StateRecord} from '@/core/store/persistence/keptState';
import {joinWork} from '@/core/store/persistence/restoredReducer';

export type OwnedWork<Work> = Work & {
  /** Who is signed in, or was so last. */
  workOwner: string;
  /** What waits until its owner is signed in again. */
  parkedWork: Record<string, Work>;
};

/** Before anybody has signed in. What waits then comes from an older version: the first user has it. */
const NOBODY = '';

/** What `ofOwner` adds. */
export type Owners<Action> = Action & {meta?: {workOwner?: string}};

/**
 * For what takes its time: its user may have lost the sign-in by then, or another one may be signed in.
 * An action without `meta.workOwner` is about the work of the signed-in user.
 */
export const ofOwner = <Action extends UnknownAction>(workOwner: string, action: Action) => ({
  ...action,
  meta: {workOwner},
});

/** All that stands in either, the older first. */
const join = (older: unknown, newer: unknown): unknown => {
  if (Array.isArray(older) && Array.isArray(newer)) {
    return [...older, ...newer];
  }
  if (!isRecord(older) || !isRecord(newer)) {
    return newer ?? older;
  }
  const names = Object.keys({...older, ...newer});
  return Object.fromEntries(names.map(name => [name, join(older[name], newer[name])]));
};

/**
 * Adds work that waits for the service to a slice. It belongs to a user in a tenant: whoever signs
 * in finds his own and nobody else's, so the reducer and the selectors of the work needn't ask whose
 * it is. Only its upload or its owner's word removes it. `findSlice` finds the slice in the whole state.
 */
export const withOwnedWork = <Slice extends object, Work extends object>(
  reduceSlice: Reducer<Slice>,
  reduceWork: Reducer<Work>,
  findSlice: (state: StateRecord) => unknown,
): Reducer<Slice & OwnedWork<Work>> => {
  type Owned = OwnedWork<Work>;
  const noWork = reduceWork(undefined, {type: 'START'});
  const names = Object.keys(noWork) as (keyof Work)[];
  const workIn = (state: Work) =>
    Object.fromEntries(names.map(name => [name, state[name]])) as unknown as Work;
  const isParked = ({workOwner, parkedWork}: Owned) => workOwner in parkedWork;
  const byOwner = (state: Owned): Record<string, Work> =>
    isParked(state) ? state.parkedWork : {...state.parkedWork, [state.workOwner]: workIn(state)};

  const park = (state: Owned): Owned =>
    state.workOwner === NOBODY
      ? state
      : {...noWork, workOwner: state.workOwner, parkedWork: byOwner(state)};

  const handTo = (workOwner: string, state: Owned): Owned => {
    const {[workOwner]: work = noWork, [NOBODY]: olderWork, ...parkedWork} = byOwner(state);
    const all = olderWork ? (join(olderWork, work) as Work) : work;
    return {...noWork, ...all, workOwner, parkedWork};
  };

  const addWork = (state: Owned, other: Owned, isNewer: boolean): Owned => {
    const [older, newer] = isNewer ? [state, other] : [other, state];
    const all = join(byOwner(older), byOwner(newer)) as Record<string, Work>;
    const {[state.workOwner]: work, ...parkedWork} = all;
    return isParked(state) ? {...state, parkedWork: all} : {...state, ...work, parkedWork};
  };

  const reduceOwned = (state: Owned, action: Owners<UnknownAction>): Owned => {
    const owner = action.meta?.workOwner;
    if (owner !== undefined && owner in state.parkedWork) {
      const work = reduceWork(state.parkedWork[owner], action);
      return {...state, parkedWork: {...state.parkedWork, [owner]: work}};
    }
    if (getUserSuccess.match(action)) {
      return handTo(getWorkOwner(action.payload.response.data), state);
    }
    if (resetAppData.match(action)) {
      return park(state);
    }
    if (joinWork.match(action)) {
      const {other, isNewer} = action.payload;
      return addWork(state, findSlice(other) as Owned, isNewer);
    }
    if (discardWaitingWork.match(action)) {
      const {[state.workOwner]: _, ...parkedWork} = state.parkedWork;
      return {...noWork, workOwner: state.workOwner, parkedWork};
    }
    // Late outcomes of parked work are dropped: the owner's next run asks the service itself.
    return isParked(state) ? state : {...state, ...reduceWork(workIn(state), action)};
  };

  const initial: Owned = {...noWork, workOwner: NOBODY, parkedWork: {}};

  return (state, action) => {
    const owned = reduceOwned(state ?? initial, action);
    const {workOwner, parkedWork} = owned;
    const next = {...reduceSlice(state, action), ...workIn(owned), workOwner, parkedWork};
    return state && shallowEqual(next, state) ? state : next;
  };
};
