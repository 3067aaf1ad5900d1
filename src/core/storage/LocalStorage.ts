import {keyValueStorage} from '@/platform/keyValueStorage';
import {JsonStorage} from './JsonStorage';

/** Values that may be read by anyone who holds the unlocked phone. */
export class LocalStorage extends JsonStorage {
  constructor() {
    super(keyValueStorage);
  }
}
