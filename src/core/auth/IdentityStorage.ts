/*
 * Translates the sign-in, the tenant's subdomain and the wish to ask the next user into three keys
 * of one key-value storage. Reads go through one shared helper that gives null for text that no
 * longer parses, while writes pass straight on and let their failures reach the caller.
 */
import type {IIdentityStorage, IStorage} from '@/core/storage/types';
import type {StoredAccessToken} from './storedAccessToken';

export class IdentityStorage implements IIdentityStorage {
  static readonly ACCESS_TOKEN = 'ACCESS_TOKEN';
  static readonly TENANT_SUBDOMAIN = 'TENANT_SUBDOMAIN';
  static readonly IS_NEXT_USER_ASKED = 'IS_NEXT_USER_ASKED';

  constructor(private readonly storage: IStorage) {}

  getAccessToken() {
    return this.read<StoredAccessToken>(IdentityStorage.ACCESS_TOKEN);
  }

  setAccessToken(token: StoredAccessToken | null) {
    return this.storage.setItem(IdentityStorage.ACCESS_TOKEN, token);
  }

  getTenantSubdomain() {
    return this.read<string>(IdentityStorage.TENANT_SUBDOMAIN);
  }

  setTenantSubdomain(subdomain: string | null) {
    return this.storage.setItem(IdentityStorage.TENANT_SUBDOMAIN, subdomain);
  }

  async getIsNextUserAsked() {
    return Boolean(await this.read<boolean>(IdentityStorage.IS_NEXT_USER_ASKED));
  }

  setIsNextUserAsked(isAsked: boolean) {
    // False is stored as null, the same as a wish that was never noted; `getIsNextUserAsked` turns
    // both back into false with `Boolean`.
    return this.storage.setItem(IdentityStorage.IS_NEXT_USER_ASKED, isAsked || null);
  }

  /** What can't be read any more is gone: the user signs in again, or no call would ever leave. */
  private async read<Value>(key: string) {
    try {
      return await this.storage.getItem<Value>(key);
    } catch (thrown) {
      if (thrown instanceof SyntaxError) {
        return null;
      }
      // Other failures say nothing about the stored value, so they must not look like a missing
      // sign-in.
      throw thrown;
    }
  }
}
