import type {StoredAccessToken} from '@/core/auth/storedAccessToken';
import type {AppConfig} from '@/core/config/appConfig';

export type IStorage = {
  getItem<Value>(key: string): Promise<Value | null>;
  /** A null or absent value removes the key. */
  setItem(key: string, value: unknown): Promise<void>;
};

export type IConfigStorage = {
  get(): Promise<AppConfig>;
  update(settings: Partial<AppConfig>): Promise<void>;
  reset(): Promise<void>;
};

export type IIdentityStorage = {
  getAccessToken(): Promise<StoredAccessToken | null>;
  setAccessToken(token: StoredAccessToken | null): Promise<void>;
  getTenantSubdomain(): Promise<string | null>;
  setTenantSubdomain(subdomain: string | null): Promise<void>;
  /** Whether the next sign-in is to ask who it is, also when the identity server still knows the last user. */
  getIsNextUserAsked(): Promise<boolean>;
  setIsNextUserAsked(isAsked: boolean): Promise<void>;
};
