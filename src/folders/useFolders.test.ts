import {act, renderHook} from '@testing-library/react-native';
import type {Folder} from './folder';
import {useFolders} from './useFolders';

const folder = (id: number, name: string, parentId: number | null): Folder => ({
  id,
  name,
  parentId,
  isFolder: true,
});
const a = folder(1, 'A', null);
const b = folder(2, 'B', 1);
const c = folder(3, 'C', 2);
const other = folder(4, 'Other', null);
const all = [a, b, c, other];

const start = (initialFolderId?: number) => {
  const {result, rerender} = renderHook(
    ({folders}: {folders: Folder[]}) => useFolders(folders, initialFolderId),
    {initialProps: {folders: all}},
  );
  return {
    place: () => [result.current.prevFolder?.name, result.current.currentFolder.name],
    inside: () => result.current.currentFolderList.map(({name}) => name),
    walk: (step: (folders: typeof result.current) => void) => act(() => step(result.current)),
    change: (folders: Folder[]) => rerender({folders}),
  };
};

it.each([
  {gone: 'C', left: [a, b, other], place: ['A', 'B']},
  {gone: 'B', left: [a, c, other], place: ['Main folder', 'A']},
  {gone: 'A', left: [b, c, other], place: [undefined, 'Main folder']},
  {gone: 'nothing', left: [a, b, {...c, name: 'New'}], place: ['B', 'New']},
])('in C, in B, in A: when $gone goes, the user stands in $place', ({left, place}) => {
  const folders = start(c.id);
  expect(folders.place()).toEqual(['B', 'C']);
  folders.change(left);
  expect(folders.place()).toEqual(place);
  folders.change(all);
  expect(folders.place().at(-1)).toBe(place.at(-1)?.replace('New', 'C'));
});

it('leads down, up and to the top', () => {
  const folders = start(99);
  expect(folders.place()).toEqual([undefined, 'Main folder']);
  expect(folders.inside()).toEqual(['A', 'Other']);
  folders.walk(({openFolder}) => {
    openFolder(a);
    openFolder(a);
  });
  folders.walk(({openFolder}) => openFolder(b));
  expect(folders.inside()).toEqual(['C']);
  folders.walk(({goBackInFolders}) => goBackInFolders());
  expect(folders.place()).toEqual(['Main folder', 'A']);
  folders.walk(({returnToMainFolder}) => returnToMainFolder());
  folders.walk(({goBackInFolders}) => goBackInFolders());
  expect(folders.place()).toEqual([undefined, 'Main folder']);
});
