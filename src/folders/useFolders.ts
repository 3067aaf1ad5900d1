import {useMemo, useState} from 'react';
import {type Folder, type MainFolder, mainFolder} from './folder';

/** Where a screen stands in its folders, and the ways on from there. */
export type UseFoldersProps<Item extends Folder = Folder> = {
  currentFolder: Item | MainFolder;
  /** One level up; none at the top. */
  prevFolder?: Item | MainFolder;
  /** The folders inside the current one, in the order of the whole list. */
  currentFolderList: Item[];
  openFolder: (folder: Item) => void;
  goBackInFolders: () => void;
  returnToMainFolder: () => void;
};

type FoldersById = ReadonlyMap<number | null | undefined, Folder>;

const byId = <Item extends Folder>(folders: Item[]) =>
  new Map<number | null | undefined, Item>(folders.map(folder => [folder.id, folder]));

const getInitialFolderPath = (folders: FoldersById, initialFolderId?: number | null): number[] => {
  const path: number[] = [];
  let folder = folders.get(initialFolderId);
  // A folder that is its own ancestor would never end.
  while (folder && !path.includes(folder.id)) {
    path.unshift(folder.id);
    folder = folders.get(folder.parentId);
  }
  return path;
};

/**
 * Walks through a flat list of folders as through a tree. When a folder on the way goes, because it
 * was deleted or is no longer shared, the screen moves up to the deepest one that is left.
 */
export const useFolders = <Item extends Folder>(
  folders: Item[],
  initialFolderId?: number | null,
): UseFoldersProps<Item> => {
  const foldersById = useMemo(() => byId(folders), [folders]);
  /** The ids of the folders entered, the current one last. */
  const [path, setPath] = useState(() => getInitialFolderPath(foldersById, initialFolderId));

  const firstGone = path.findIndex(id => !foldersById.has(id));
  if (firstGone >= 0) {
    setPath(path.slice(0, firstGone));
  }

  const currentFolder = foldersById.get(path.at(-1)) ?? mainFolder;
  const parentOfCurrent = foldersById.get(path.at(-2)) ?? mainFolder;
  const prevFolder = path.length > 0 ? parentOfCurrent : undefined;

  const currentFolderList = useMemo(
    () => folders.filter(({parentId}) => parentId === currentFolder.id),
    [folders, currentFolder.id],
  );

  const moves = useMemo(
    () => ({
      // The second tap of a double one must not enter the folder again.
      openFolder: ({id}: Item) => setPath(way => (way.at(-1) === id ? way : [...way, id])),
      goBackInFolders: () => setPath(way => way.slice(0, -1)),
      returnToMainFolder: () => setPath([]),
    }),
    [],
  );

  return useMemo(
    () => ({currentFolder, prevFolder, currentFolderList, ...moves}),
    [currentFolder, prevFolder, currentFolderList, moves],
  );
};
