/**
 * Builds tables in which each key is its own value: `named('KICKED')` gives `{KICKED: 'KICKED'}`.
 * The type parameter keeps the literal names, so a misspelt event doesn't compile.
 */
const named = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as Record<Name, Name>;

/** The official library's names for what direct calls can report. */
export const events = {
  connection: named('CONNECTION_ESTABLISHED', 'CONNECTION_FAILED', 'CONNECTION_DISCONNECTED'),
  conference: named(
    'CONFERENCE_JOINED',
    'CONFERENCE_LEFT',
    'CONFERENCE_FAILED',
    'CONFERENCE_ERROR',
    'KICKED',
    'USER_JOINED',
    'USER_LEFT',
    'USER_ROLE_CHANGED',
    'TRACK_ADDED',
    'TRACK_REMOVED',
    'TRACK_MUTE_CHANGED',
  ),
  connectionQuality: named('LOCAL_STATS_UPDATED', 'REMOTE_STATS_UPDATED'),
};
