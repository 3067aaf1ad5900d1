import type {RequestBuilders} from '@/core/api/apiTypes';
import type {CurrentUser} from '@/core/records/currentUser';

/** Calls about the signed-in user's own account. */
export const usersRequests = {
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
  removeAvatarRequest: () => ({method: 'get', url: '/api/account/removeavatar'}),
  /** The service answers with the new signature, which replaces the old one. */
  createSignatureRequest: (signature: {value: string; type: number}) => ({
    method: 'put',
    url: '/api/users/signature',
    data: signature,
  }),
} satisfies RequestBuilders;
