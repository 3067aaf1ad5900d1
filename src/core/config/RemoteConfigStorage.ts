import {log} from '@/core/logging/log';
import {remoteConfig} from '@/platform/remoteConfig';

/** Reads single values. Only what the operators really set counts; all else gives the neutral default. */
export class RemoteConfigStorage {
  /** In seconds: every read asks for fresh values. */
  private readonly cacheExpiration = 0;

  async getNumber(key: string): Promise<number> {
    return Number(await this.getRemoteValue(key)) || 0;
  }

  async getString(key: string): Promise<string> {
    return (await this.getRemoteValue(key)) ?? '';
  }

  async getBoolean(key: string): Promise<boolean> {
    const value = await this.getRemoteValue(key);
    return /^(1|true|t|yes|y|on)$/i.test(value ?? '');
  }

  async getObject<Value>(key: string): Promise<Value | null> {
    const value = await this.getRemoteValue(key);
    try {
      // An emptied value is one that was taken back.
      return value ? JSON.parse(value) : null;
    } catch (error) {
      log(`Remote configuration: "${key}" is no JSON. ${error}`);
      return null;
    }
  }

  async getArray<Item>(key: string): Promise<Item[]> {
    const value = await this.getObject<Item[]>(key);
    return Array.isArray(value) ? value : [];
  }

  private async getRemoteValue(key: string): Promise<string | null> {
    try {
      await remoteConfig.fetchAndActivate(this.cacheExpiration);
      const {value, source} = remoteConfig.getValue(key);
      return source === 'remote' ? value : null;
    } catch (error) {
      log(`Remote configuration: can't read "${key}". ${error}`);
      return null;
    }
  }
}
