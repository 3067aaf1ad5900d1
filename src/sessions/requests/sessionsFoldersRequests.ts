import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import type {SessionsFolderUserRole} from '@/core/permissions/roles';

type OneFolder = {folderId: number};

export const sessionsFoldersRequests = {
  getSessionsFoldersRequest: () => ({method: 'get', url: '/api/folders'}),
  createSessionsFolderRequest: ({Name}: {Name: string}) => ({
    method: 'post',
    url: '/api/folders/create',
    data: {Name},
  }),
  renameSessionFoldeRequest: ({folderId, name}: OneFolder & {name: string}) => ({
    method: 'put',
    url: '/api/folders/rename',
    data: {Id: folderId, Name: name},
  }),
  deleteSessionsFolderRequest: ({folderId}: OneFolder) => ({
    method: 'delete',
    url: apiPath`/api/folders/${folderId}`,
  }),
  /** Null stands for the main list. */
  replaceSessionToFolderRequest: ({
    contentId,
    fromFolderId,
    toFolderId,
  }: {
    contentId: number;
    fromFolderId: number | null;
    toFolderId: number | null;
  }) => ({
    method: 'post',
    url: '/api/contentfolder/switchContentFolder',
    data: {contentId, fromFolderId, toFolderId},
  }),

  // People of a folder
  getUsersSessionsFolderRequest: ({folderId}: OneFolder) => ({
    method: 'get',
    url: '/api/folders/getUsers',
    params: {FolderId: folderId},
  }),
  addUserSessionsFolderRequest: ({
    folderId,
    usersIds,
    role,
  }: OneFolder & {usersIds: number[]; role: SessionsFolderUserRole}) => ({
    method: 'post',
    url: '/api/folders/addUsers',
    data: {FolderId: folderId, UserIds: usersIds, Role: role},
  }),
  /** `user` is the service's own record with another `Role`. */
  editSessionFolderUserRequest: (change: OneFolder & {user: {Role: SessionsFolderUserRole}}) => ({
    method: 'put',
    url: '/api/folders/editUser',
    data: change,
  }),
  leaveSessionsFolderRequest: ({folderId, userId}: OneFolder & {userId: number}) => ({
    method: 'post',
    url: '/api/folders/leave',
    data: {FolderId: folderId, UserId: userId},
  }),
} satisfies RequestBuilders;
