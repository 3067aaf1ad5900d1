/*
 * Passes configuration calls to the storage and, after a change, publishes the merged result for
 * readers that can't wait.
 */
import type {IConfigStorage} from '@/core/storage/types';
import type {AppConfig} from './appConfig';
import {setGlobalConfig} from './globalConfig';

export type IConfigService = IConfigStorage & {
  initGlobalConfig(): Promise<void>;
};

export class ConfigService implements IConfigService {
  constructor(private readonly storage: IConfigStorage) {}

  get() {
    return this.storage.get();
  }

  async update(settings: Partial<AppConfig>) {
    await this.storage.update(settings);
    // Runs after the write: if storing fails, the formerly published configuration stays in place.
    await this.initGlobalConfig();
  }

  async reset() {
    await this.storage.reset();
    await this.initGlobalConfig();
  }

  async initGlobalConfig() {
    setGlobalConfig(await this.storage.get());
  }
}
