import type {SessionListEntry} from './sessionListRecords';

const isAbove = (a: SessionListEntry, b: SessionListEntry) =>
  a.isActive === b.isActive ? a.createdOn > b.createdOn : a.isActive;

/** Active sessions first, and in both halves the newest on top. */
export const sortSessions = (sessions: SessionListEntry[]): SessionListEntry[] =>
  [...sessions].sort((a, b) => (isAbove(a, b) ? -1 : Number(isAbove(b, a))));
