import {secureStorage} from '@/platform/secureStorage';
import {JsonStorage} from './JsonStorage';

/** Values that the phone keeps encrypted: the sign-in. */
export class KeychainStorage extends JsonStorage {
  constructor() {
    super(secureStorage);
  }
}
