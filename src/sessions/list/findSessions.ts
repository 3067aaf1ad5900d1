import type {SessionListEntry} from '../state/sessionListRecords';

/** Made once for a list: each letter typed then only compares, however long the list is. */
export type SearchableSessions = {session: SessionListEntry; searchText: string}[];

export const toSearchable = (
  sessions: SessionListEntry[],
  folderId: number | null,
): SearchableSessions =>
  sessions
    .filter(session => session.folderId === folderId)
    .map(session => ({session, searchText: session.description.toLowerCase()}));

export const findSessions = (sessions: SearchableSessions, text: string): SessionListEntry[] => {
  const wanted = text.trim().toLowerCase();
  const found: SessionListEntry[] = [];
  for (const {session, searchText} of sessions) {
    if (searchText.includes(wanted)) {
      found.push(session);
    }
  }
  return found;
};
