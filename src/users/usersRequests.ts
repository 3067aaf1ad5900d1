import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import type {SessionUserRole, UserRole} from '@/core/permissions/roles';
import type {CurrentUser} from '@/core/records/currentUser';

type UserOfSession = {contentId: number; userId: number};

export const usersRequests = {
  // The users of a session
  removeContentUserRequest: ({contentId, userId}: UserOfSession) => ({
    method: 'post',
    url: '/api/contents/removeUser',
    data: {contentId, userId},
  }),
  changeContentUserRoleRequest: ({
    contentId,
    userId,
    role,
  }: UserOfSession & {role: SessionUserRole}) => ({
    method: 'post',
    url: '/api/contents/user/role',
    data: {contentId, userId, role},
  }),

  // Everybody whom the user can find
  getUserByIdRequest: ({userId}: {userId: number}) => ({
    method: 'get',
    url: apiPath`/api/users/getuserbyid/${userId}`,
  }),
  getUsersRequest: (search: string) => ({method: 'get', url: '/api/Users', params: {search}}),
  searchUsersRequest: ({
    name,
    userRoles,
    contentId,
  }: {
    name: string;
    userRoles?: readonly UserRole[];
    contentId?: number;
  }) => ({
    method: 'get',
    url: '/api/Users',
    params: {search: name, roles: userRoles, contentId},
  }),
  /** Those with whom the user shares a session. */
  getUsersByCommonSessionsRequest: ({
    search = '',
    skip = 0,
    take = 20,
  }: {
    search?: string;
    skip?: number;
    take?: number;
  } = {}) => ({
    method: 'get',
    url: '/api/users/bycommoncontents',
    params: {search, skip, take},
  }),

  // The signed-in user's own account
  /** What isn't sent stays as it is. */
  setUserSettingsRequest: (userData: Partial<CurrentUser>) => ({
    method: 'put',
    url: '/api/account',
    data: userData,
  }),
  deletedUserAccountRequest: () => ({method: 'delete', url: '/api/account/delete'}),
  /** `data`: the picture as a data address. */
  setAvatarRequest: ({name, data}: {name: string; data: string}) => ({
    method: 'post',
    url: '/api/account/setavatar',
    data: {name, data},
    isUpload: true,
  }),
  removeAvatarRequest: () => ({
    method: 'get',
    url: '/api/account/removeavatar',
    cache: 'no-store' as const,
  }),
  /** The service answers with the new signature, which replaces the old one. */
  createSignatureRequest: (signature: {value: string; type: number}) => ({
    method: 'put',
    url: '/api/users/signature',
    data: signature,
  }),
} satisfies RequestBuilders;
