import {StorageDecorator} from './StorageDecorator';

/**
 * Reads each key from the phone once a run. Every request asks for the token and the tenant, and
 * the secure store alone would take longer than many a request.
 */
export class CacheStorageDecorator extends StorageDecorator {
  private readonly values = new Map<string, unknown>();
  private readonly lastWrites = new Map<string, Promise<void>>();

  override async getItem<Value>(key: string): Promise<Value | null> {
    if (!this.values.has(key)) {
      const stored = await super.getItem<Value>(key);
      // What was written while the phone was still reading is newer.
      if (!this.values.has(key)) {
        this.values.set(key, stored);
      }
    }
    return this.values.get(key) as Value | null;
  }

  override async setItem(key: string, value: unknown) {
    this.values.set(key, value ?? null);
    // One after the other: a slow earlier write must not bring back a sign-in that was removed.
    const earlier = this.lastWrites.get(key);
    const write = (async () => {
      await earlier?.catch(() => undefined);
      await super.setItem(key, value);
    })();
    this.lastWrites.set(key, write);
    await write;
  }
}
