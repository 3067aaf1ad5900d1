export type RemoteValue = {value: string; source: 'remote' | 'default' | 'static'};

export type RemoteConfig = {
  fetchAndActivate(cacheSeconds: number): Promise<void>;
  getValue(key: string): RemoteValue;
};
