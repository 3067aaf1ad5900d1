import type {UnknownAction} from '@reduxjs/toolkit';

type ActionCreator = {type: string};

/** Matches the actions of any of the given creators, for reducer cases that several actions share. */
export const combineActions =
  (...creators: ActionCreator[]) =>
  (action: UnknownAction): boolean =>
    creators.some(({type}) => type === action.type);
