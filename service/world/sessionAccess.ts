import {roleFromFolder} from './sessionRoles';
import type {Session, SessionsFolder} from './types';
import type {World} from './world';

const memberOf = (folder: SessionsFolder, userId: number) =>
  folder.members.find(member => member.userId === userId);

/** The folder that the user finds the session in, deleted or not; nothing for the main list. */
export const folderOf = ({folders}: World, session: Session, userId: number) =>
  session.folderIds
    .map(folderId => folders.find(({id}) => id === folderId))
    .find(folder => folder && memberOf(folder, userId));

/** The user's role in the session, their own or the one that a shared folder gives. */
export const roleIn = (world: World, session: Session, userId: number) => {
  const participant = session.participants.find(one => one.userId === userId);
  if (participant) {
    return participant.isDeleted ? undefined : participant.role;
  }
  const folder = folderOf(world, session, userId);
  const member = folder && !folder.isDeleted && memberOf(folder, userId);
  return member ? roleFromFolder(member.role) : undefined;
};

/** Everybody who finds the session in their list. */
export const peopleOf = (world: World, session: Session) => {
  const shared = session.folderIds.flatMap(
    folderId => world.folders.find(({id}) => id === folderId)?.members ?? [],
  );
  const ids = new Set([...session.participants, ...shared].map(({userId}) => userId));
  return [...ids].filter(userId => roleIn(world, session, userId) !== undefined);
};

/** Who leads the session's call, and may steer the phones in it: the owner, if nobody presents. */
export const getPresenter = ({workspace}: World, session: Session) =>
  workspace.presenters.get(session.id) ?? session.ownerId;
