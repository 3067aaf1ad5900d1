import type {IStorage} from './types';

/** Passes everything on to the storage that it wraps. */
export class StorageDecorator implements IStorage {
  constructor(protected readonly storage: IStorage) {}

  getItem<Value>(key: string): Promise<Value | null> {
    return this.storage.getItem<Value>(key);
  }

  setItem(key: string, value: unknown): Promise<void> {
    return this.storage.setItem(key, value);
  }
}
