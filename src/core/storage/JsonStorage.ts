import type {IStorage} from './types';

/** Texts under keys: what the phone's stores have in common. */
export type TextStore = {
  read(key: string): Promise<string | null>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
};

/** Keeps values as JSON text, so that a flag or a number comes back as what it was. */
export class JsonStorage implements IStorage {
  constructor(private readonly store: TextStore) {}

  async getItem<Value>(key: string): Promise<Value | null> {
    const text = await this.store.read(key);
    return text ? JSON.parse(text) : null;
  }

  async setItem(key: string, value: unknown) {
    if (value === null || value === undefined) {
      await this.store.remove(key);
    } else {
      await this.store.write(key, JSON.stringify(value));
    }
  }
}
