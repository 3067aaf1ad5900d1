import type {AppConfig} from './appConfig';

declare global {
  /** Absent until the start has published it. */
  var __Config: AppConfig | undefined;
}

/**
 * The published configuration, for readers that can't wait. It is replaced as a whole, so read it
 * when it is needed and don't keep it.
 */
export const getGlobalConfig = () => globalThis.__Config;

export const setGlobalConfig = (config: AppConfig) => {
  globalThis.__Config = config;
};
