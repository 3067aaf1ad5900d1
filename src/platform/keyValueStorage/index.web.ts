import type {KeyValueStorage} from './types';

export const keyValueStorage: KeyValueStorage = {
  read: async key => localStorage.getItem(key),
  write: async (key, value) => localStorage.setItem(key, value),
  remove: async key => localStorage.removeItem(key),
};
