import {IdentityStorage} from '@/core/auth/IdentityStorage';
import {ConfigStorage} from '@/core/config/ConfigStorage';
import {CacheStorageDecorator} from './CacheStorageDecorator';
import {KeychainStorage} from './KeychainStorage';
import {LocalStorage} from './LocalStorage';
import type {IConfigStorage, IIdentityStorage} from './types';

/** The sign-in and its tenant. */
export const identityStorage: IIdentityStorage = new IdentityStorage(
  new CacheStorageDecorator(new KeychainStorage()),
);

/** What the developer settings changed on this phone. */
export const configStorage: IConfigStorage = new ConfigStorage(
  new CacheStorageDecorator(new LocalStorage()),
);
