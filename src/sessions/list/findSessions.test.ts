import type {SessionListEntry} from '../state/sessionListRecords';
import {findSessions, toSearchable} from './findSessions';

const sessions = [
  {id: 1, description: 'Lab report 12', folderId: null},
  {id: 2, description: 'Report', folderId: null},
  {id: 3, description: 'Lab in a folder', folderId: 7},
] as SessionListEntry[];

it.each([
  {folderId: null, text: '', found: [1, 2]},
  {folderId: null, text: '   ', found: [1, 2]},
  {folderId: null, text: ' LAB ', found: [1]},
  {folderId: 7, text: '', found: [3]},
  {folderId: 7, text: 'report', found: []},
])('"$text" in folder $folderId finds $found', ({folderId, text, found}) => {
  const visible = findSessions(toSearchable(sessions, folderId), text);
  expect(visible.map(({id}) => id)).toEqual(found);
});
