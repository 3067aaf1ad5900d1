import {folderMember} from '../../world/folders';
import {folderPermission, folderPermissions, folderRole} from '../../world/sessionRoles';
import type {SessionsFolder} from '../../world/types';
import type {Area, TenantCall} from '../calls';
import {notFound, Refusal} from '../refusal';
import {tellMembersOf} from './news';

const mayCreateFolders = 19;

const memberIn = ({members}: SessionsFolder, id: number) =>
  members.find(({userId}) => userId === id);

const foldersOf = ({world, tenant, account}: TenantCall, isDeleted: boolean) =>
  world.folders.filter(
    folder =>
      folder.tenantId === tenant.id &&
      folder.isDeleted === isDeleted &&
      memberIn(folder, account.id),
  );

/** The folder, if the caller belongs to it and may do this there. */
const findFolder = (call: TenantCall, id: unknown, permission?: number, isDeleted = false) => {
  const folder = foldersOf(call, isDeleted).find(one => one.id === id);
  if (!folder) {
    throw notFound('The folder');
  }
  if (permission && !memberIn(folder, call.account.id)?.permissions.includes(permission)) {
    throw new Refusal(403, 'You may not do this in this folder.');
  }
  return folder;
};

const folderRecord = ({world, account}: TenantCall, folder: SessionsFolder) => ({
  Id: folder.id,
  Name: folder.name,
  UserId: folder.ownerId,
  Email: world.accounts.find(({id}) => id === folder.ownerId)?.email,
  FolderUsersPermissions: memberIn(folder, account.id)?.permissions,
  IsFolderShared: folder.members.length > 1,
});

export const folderCalls: Area = ({tenant}) => {
  tenant.get('/api/folders', call =>
    foldersOf(call, false).map(folder => folderRecord(call, folder)),
  );

  // The trash spells the owner's address in a way of its own.
  tenant.get('/api/folders/deleted', call =>
    foldersOf(call, true).map(folder => {
      const {Email, ...record} = folderRecord(call, folder);
      return {...record, OwnerEmail: Email};
    }),
  );

  tenant.post('/api/folders/create', call => {
    const {world, tenant, account, membership, body} = call;
    if (!membership.permissions.includes(mayCreateFolders)) {
      throw new Refusal(403, 'You may not create folders.');
    }
    const folder = {
      id: world.nextId(),
      tenantId: tenant.id,
      name: String(body.Name ?? ''),
      ownerId: account.id,
      members: [folderMember(account.id, folderRole.owner)],
      isDeleted: false,
    };
    world.folders.push(folder);
    tellMembersOf(call, folder);
  });

  tenant.put('/api/folders/rename', call => {
    const folder = findFolder(call, call.body.Id, folderPermission.deleteAbility);
    folder.name = String(call.body.Name);
    tellMembersOf(call, folder);
  });

  tenant.delete('/api/folders/:id', call => {
    const folder = findFolder(call, call.id('id'), folderPermission.deleteAbility);
    folder.isDeleted = true;
    tellMembersOf(call, folder);
  });

  tenant.post('/api/folders/restore/:id', call => {
    const folder = findFolder(call, call.id('id'), folderPermission.deleteAbility, true);
    folder.isDeleted = false;
    tellMembersOf(call, folder);
  });

  // What lay in it goes back to the main list: no session is lost with its folder.
  tenant.post('/api/folders/deletePermanently/:id', call => {
    const {world} = call;
    const folder = findFolder(call, call.id('id'), folderPermission.deleteAbility, true);
    world.folders.splice(world.folders.indexOf(folder), 1);
    for (const session of world.sessions) {
      session.folderIds = session.folderIds.filter(id => id !== folder.id);
    }
    tellMembersOf(call, folder);
  });

  // A user leaves, or is taken out by somebody who may.
  tenant.post('/api/folders/leave', call => {
    const {FolderId, UserId} = call.body;
    const isOwnLeave = UserId === call.account.id;
    const permission = isOwnLeave ? folderPermission.leaveAbility : folderPermission.editUsers;
    const folder = findFolder(call, FolderId, permission);
    if (UserId === folder.ownerId) {
      throw new Refusal(400, 'The owner of a folder can only delete it.');
    }
    // Whoever leaves is told as well.
    tellMembersOf(call, folder);
    folder.members = folder.members.filter(({userId}) => userId !== UserId);
  });

  tenant.get('/api/folders/getUsers', call =>
    findFolder(call, Number(call.query.FolderId)).members.map(({userId, role}) => {
      const account = call.world.accounts.find(({id}) => id === userId);
      return {
        Id: userId,
        Name: account?.name,
        Email: account?.email,
        AvatarUrl: account?.avatarPath ? `${call.service.address}${account.avatarPath}` : '',
        Role: role,
      };
    }),
  );

  tenant.post('/api/folders/addUsers', call => {
    const {FolderId, UserIds, Role} = call.body;
    const folder = findFolder(call, FolderId, folderPermission.addUsers);
    const colleagues = call.world.accounts.filter(({memberships}) =>
      memberships.some(({tenantId}) => tenantId === call.tenant.id),
    );
    for (const id of UserIds as number[]) {
      if (!colleagues.some(colleague => colleague.id === id)) {
        throw notFound('The user');
      }
      if (!memberIn(folder, id)) {
        folder.members.push(folderMember(id, Role));
      }
    }
    tellMembersOf(call, folder);
  });

  tenant.put('/api/folders/editUser', call => {
    const {folderId, user} = call.body;
    const member = memberIn(findFolder(call, folderId, folderPermission.editUsers), user.Id);
    if (!member || member.role === folderRole.owner) {
      throw new Refusal(400, "This user's role can't be changed.");
    }
    Object.assign(member, {role: user.Role, permissions: folderPermissions(user.Role)});
  });
};
