import {isRecord, type StateRecord} from './keptState';

export type Step = (state: StateRecord) => StateRecord;

// The pieces of which the migrations are made. Old states lack members at will: a change of what
// isn't there changes nothing.

export const unchanged: Step = state => state;

export const all =
  (...steps: Step[]): Step =>
  state =>
    steps.reduce((changed, step) => step(changed), state);

export const without =
  (...names: string[]): Step =>
  state =>
    Object.fromEntries(Object.entries(state).filter(([name]) => !names.includes(name)));

export const set =
  (members: StateRecord): Step =>
  state => ({...state, ...members});

export const rename =
  (from: string, to: string): Step =>
  state =>
    from in state ? set({[to]: state[from]})(without(from)(state)) : state;

/** Changes the value at a path such as "session.queues", if there is one. */
export const change = (path: string, changeValue: (value: unknown) => unknown): Step => {
  const [name, ...rest] = path.split('.');
  return state => {
    const value = state[name];
    if (value === undefined || value === null) {
      return state;
    }
    const changed = rest.length
      ? isRecord(value) && change(rest.join('.'), changeValue)(value)
      : changeValue(value);
    return changed === false ? state : {...state, [name]: changed};
  };
};

export const changeRecord = (path: string, step: Step): Step =>
  change(path, value => (isRecord(value) ? step(value) : value));

/** Changes each record of a list, and leaves its other items alone. */
export const changeItems = (path: string, step: (item: StateRecord) => unknown): Step =>
  change(path, value =>
    Array.isArray(value) ? value.map(item => (isRecord(item) ? step(item) : item)) : value,
  );
