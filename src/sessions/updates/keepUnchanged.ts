import type {SessionListEntry} from '../state/sessionListRecords';

/**
 * The loaded list, with the known entries wherever they are the same: what stays is neither drawn
 * nor saved anew. When all stays, so does the list itself.
 */
export const keepUnchanged = (
  known: SessionListEntry[],
  loaded: SessionListEntry[],
): SessionListEntry[] => {
  const knownById = new Map(known.map(entry => [entry.id, entry]));
  const sessions = loaded.map(entry => {
    const before = knownById.get(entry.id);
    return before && JSON.stringify(before) === JSON.stringify(entry) ? before : entry;
  });
  const isSameList =
    sessions.length === known.length && sessions.every((entry, index) => entry === known[index]);
  return isSameList ? known : sessions;
};
