import Storage from 'expo-sqlite/kv-store';
import type {KeyValueStorage} from './types';

export const keyValueStorage: KeyValueStorage = {
  read: key => Storage.getItem(key),
  write: (key, value) => Storage.setItem(key, value),
  remove: async key => {
    await Storage.removeItem(key);
  },
};
