import {
  type IdentityUser,
  identityUserMapper,
  type ServerIdentityUser,
} from '@/core/records/identityUser';
import type {IApiService} from './ApiService';
import {timeLimits} from './timeLimits';

export type IIdentityUserService = {getUser(): Promise<IdentityUser>};

export class IdentityUserService implements IIdentityUserService {
  constructor(private readonly apiService: IApiService) {}

  /** The account with the tenants that it belongs to. */
  async getUser() {
    const endpoint = await this.apiService.getEndpoint();
    const {data} = await endpoint<ServerIdentityUser>({
      url: '/identity-service/api/account/me',
      timeLimit: timeLimits.signIn,
    });
    return identityUserMapper(data);
  }
}
