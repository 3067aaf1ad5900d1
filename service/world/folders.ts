/*
 * Makes the sample folders of three tenants with their members' rights. Each folder starts with
 * its owner as the first member, then come the others. A member's permissions follow from the role
 * unless a list is given, as for the collaborator limited to 1 and 4 in folder 603.
 */
import {folderPermissions, folderRole} from './sessionRoles';
import type {FolderMember, SessionsFolder} from './types';

const [ann, ben, maria, tuan] = [11, 12, 13, 14];

export const folderMember = (
  userId: number,
  role: number,
  permissions = folderPermissions(role),
): FolderMember => ({userId, role, permissions});

/**
 * The owner is added here, so naming them among the others would give that user two entries.
 */
const folder = (
  id: number,
  tenantId: number,
  name: string,
  ownerId: number,
  others: FolderMember[] = [],
  isDeleted = false,
): SessionsFolder => ({
  id,
  tenantId,
  name,
  ownerId,
  members: [folderMember(ownerId, folderRole.owner), ...others],
  isDeleted,
});

const {collaborator, viewer} = folderRole;

/** One folder for each kind of right that a user can have in it. */
export const createFolders = (): SessionsFolder[] => [
  folder(601, 1, 'North district', ben, [
    folderMember(ann, collaborator, [1, 2, 3, 4, 5, 6]),
    folderMember(tuan, viewer),
  ]),
  folder(602, 1, 'Old town', ann, [folderMember(ben, collaborator)]),
  folder(603, 1, 'Hand over here', ben, [folderMember(ann, collaborator, [1, 4])]),
  folder(604, 1, 'Read along', ben, [folderMember(ann, viewer)]),
  folder(605, 1, '', ann),
  folder(606, 1, 'Last year', ann, [], true),
  folder(607, 1, "Ben's drafts", ben, [folderMember(ann, collaborator, [2])], true),
  folder(621, 2, 'Morning round', ann, [folderMember(maria, collaborator)]),
  folder(631, 3, 'After hospital', maria, [folderMember(ann, collaborator)]),
];
