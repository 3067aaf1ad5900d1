import type {CurrentUser} from '@/core/records/currentUser';
import type {IApiService} from './ApiService';
import {ProfileDisabledApiError} from './apiErrors';
import {timeLimits} from './timeLimits';

export type IUserService = {
  getCurrentUser(): Promise<CurrentUser>;
  tryActivateUser(cause?: Error): Promise<void>;
  activateDisabledUserWithIvites(): Promise<void>;
};

export class UserService implements IUserService {
  constructor(private readonly apiService: IApiService) {}

  async getCurrentUser() {
    const endpoint = await this.apiService.getEndpoint();
    const {data} = await endpoint<CurrentUser>({
      url: '/api/account/me',
      timeLimit: timeLimits.signIn,
    });
    return data;
  }

  /** When the service refuses, the cause says more than its refusal. */
  async tryActivateUser(cause?: Error) {
    const endpoint = await this.apiService.getEndpoint();
    try {
      await endpoint({
        method: 'post',
        url: '/api/account/tryActivate',
        timeLimit: timeLimits.signIn,
      });
    } catch (error) {
      throw cause ?? error;
    }
  }

  /** An invitation to a tenant lets a disabled profile in again, once the service is asked. */
  async activateDisabledUserWithIvites() {
    try {
      await this.getCurrentUser();
    } catch (error) {
      if (!(error instanceof ProfileDisabledApiError)) {
        throw error;
      }
      await this.tryActivateUser(error);
    }
  }
}
