import type {SecureStorage} from './types';

// A browser has no keychain, so a sign-in lasts only as long as its tab.
export const secureStorage: SecureStorage = {
  read: async key => sessionStorage.getItem(key),
  write: async (key, value) => sessionStorage.setItem(key, value),
  remove: async key => sessionStorage.removeItem(key),
};
