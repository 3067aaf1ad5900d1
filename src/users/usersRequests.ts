import type {RequestBuilders} from '@/core/api/apiTypes';
import type {CurrentUser} from '@/core/records/currentUser';

export const usersRequests = {
  /** What isn't sent stays as it is. */
  setUserSettingsRequest: (userData: Partial<CurrentUser>) => ({
    method: 'put',
    url: '/api/account',
    data: userData,
  }),
} satisfies RequestBuilders;
