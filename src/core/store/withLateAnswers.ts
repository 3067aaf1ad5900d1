import type {Action, Reducer, UnknownAction} from '@reduxjs/toolkit';
import {restoreState} from './persistence/restoredReducer';

type Creator = {type: string; match: (action: Action) => boolean};

type Read = {
  request: Creator;
  success: Creator;
  failed: Creator;
  /** What is told of the same data bit by bit. Told twice, each must come to the same. */
  changes: Creator[];
};

/** A read that waits for its answer, and what was told since it was asked for. */
type Waiting = {type: string; request: unknown; told: UnknownAction[]};

export type LateAnswers = {underWay: Waiting[]};

/**
 * For data that are loaded whole and then follow what is told of them. Over a slow network an answer is
 * old when it comes: it would bring back what was deleted meanwhile, and drop what is new. So what was
 * told since it was asked for is told once more.
 */
export const withLateAnswers = <State extends object>(
  reducer: Reducer<State>,
  reads: Read[],
): Reducer<State & LateAnswers> => {
  const isAbout = ({type}: Waiting, action: Action) =>
    reads.some(
      ({request, changes}) => request.type === type && changes.some(one => one.match(action)),
    );

  const findAnswered = (underWay: Waiting[], action: UnknownAction) => {
    const read = reads.find(({success, failed}) => success.match(action) || failed.match(action));
    const {request} = (read ? action.payload : {}) as {request?: unknown};
    return underWay.find(one => one.type === read?.request.type && one.request === request);
  };

  const follow = (underWay: Waiting[], action: UnknownAction, answered?: Waiting) => {
    if (restoreState.match(action)) {
      return []; // calls of the last run get no answer
    }
    if (reads.some(({request}) => request.match(action))) {
      return [...underWay, {type: action.type, request: action.payload, told: []}];
    }
    if (answered) {
      return underWay.filter(one => one !== answered);
    }
    return underWay.some(one => isAbout(one, action))
      ? underWay.map(one => (isAbout(one, action) ? {...one, told: [...one.told, action]} : one))
      : underWay;
  };

  return (state, action) => {
    const before = state?.underWay ?? [];
    const answered = findAnswered(before, action);
    const underWay = follow(before, action, answered);
    // A failed read has replaced nothing. It also ends the reads of a session that was left meanwhile.
    const isLoaded = reads.some(({success}) => success.match(action));
    const told = isLoaded && answered ? answered.told : [];
    const next = told.reduce<State>(reducer, reducer(state, action));
    return next === state && underWay === before ? state : {...next, underWay};
  };
};
