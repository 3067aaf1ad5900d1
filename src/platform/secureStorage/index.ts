import * as SecureStore from 'expo-secure-store';
import type {SecureStorage} from './types';

/** An iPhone may start the app while it is locked: a token that is renewed then must be kept. */
const options = {keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK};

export const secureStorage: SecureStorage = {
  read: key => SecureStore.getItemAsync(key),
  write: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: key => SecureStore.deleteItemAsync(key),
};
