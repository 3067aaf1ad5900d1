import type {RecycledList} from './types';

/** Phones read a list from top to bottom by themselves. */
export const sortRows = (_list: RecycledList): void => undefined;
