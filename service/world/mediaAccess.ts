import type {MediaFolder} from './media';
import {peopleOf} from './sessionAccess';
import type {Session} from './types';
import type {World} from './world';

/** The right to open a private folder. */
export const openFolder = 1;

export const folderWithId = ({media}: World, id: number | null) =>
  media.folders.find(folder => folder.id === id);

/** Only folders at the top can be private; what lies in them is as private as they are. */
const topOf = (world: World, folder: MediaFolder): MediaFolder => {
  const parent = folderWithId(world, folder.parentId);
  return parent ? topOf(world, parent) : folder;
};

export const maySeeFolder = (
  world: World,
  session: Session,
  folderId: number | null,
  userId: number,
) => {
  const folder = folderWithId(world, folderId);
  const top = folder && topOf(world, folder);
  return (
    !top?.isPrivate ||
    session.ownerId === userId ||
    top.rights.some(right => right.userId === userId && right.permissions.includes(openFolder))
  );
};

/** Nobody hears of what lies in a folder that they may not open. */
export const peopleWhoSee = (world: World, session: Session, folderId: number | null) =>
  peopleOf(world, session).filter(userId => maySeeFolder(world, session, folderId, userId));

/** The folder and all that lie in it, however deep; the outer ones first. */
export const withFoldersInside = (world: World, folder: MediaFolder): MediaFolder[] => [
  folder,
  ...world.media.folders
    .filter(({parentId}) => parentId === folder.id)
    .flatMap(inner => withFoldersInside(world, inner)),
];
