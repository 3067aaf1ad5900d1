import {error} from '@/core/logging/log';
import type {IConfigStorage, IStorage} from '@/core/storage/types';
import {appInfo} from '@/platform/appInfo';
import type {AppConfig} from './appConfig';
import {getDefaultConfig} from './editionDefaults';

/** The edition's settings under what the developer settings changed on this phone. */
export class ConfigStorage implements IConfigStorage {
  static readonly CONFIG_SETTINGS = 'CONFIG_SETTINGS';

  private config?: AppConfig;

  constructor(private readonly storage: IStorage) {}

  async get(): Promise<AppConfig> {
    if (!this.config) {
      const changes = await this.getChanges();
      // A change that came meanwhile is newer than what was read.
      this.config ??= {...this.getDefault(), ...changes};
    }
    return this.config;
  }

  async update(settings: Partial<AppConfig>) {
    const defaults = this.getDefault();
    const stored = await this.getChanges();
    const changes = this.normoliseConfigSettings({...stored, ...settings}, defaults);
    await this.storage.setItem(ConfigStorage.CONFIG_SETTINGS, changes);
    this.config = {...defaults, ...changes};
  }

  async reset() {
    await this.storage.setItem(ConfigStorage.CONFIG_SETTINGS, null);
    this.config = this.getDefault();
  }

  getDefault(): AppConfig {
    return getDefaultConfig(appInfo.applicationId);
  }

  /** Only what differs is stored, so that a new default reaches every phone that left it alone. */
  normoliseConfigSettings(settings: Partial<AppConfig>, defaults: AppConfig) {
    const changes = Object.entries(settings).filter(
      ([name, value]) =>
        Object.hasOwn(defaults, name) && value !== defaults[name as keyof AppConfig],
    );
    return changes.length ? (Object.fromEntries(changes) as Partial<AppConfig>) : undefined;
  }

  /** Unreadable changes must not keep the app from starting, ever again. */
  private async getChanges() {
    try {
      return await this.storage.getItem<Partial<AppConfig>>(ConfigStorage.CONFIG_SETTINGS);
    } catch (thrown) {
      error(`The changed settings can't be read: ${thrown}`);
      return null;
    }
  }
}
