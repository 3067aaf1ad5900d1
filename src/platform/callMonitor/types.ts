/** How the monitor's makers name what they are told. */
export type MonitorConfig = {
  rtcApiKey: string;
  rtcRoomId?: string;
  rtcPeerId?: string;
  keys: Record<string, string>;
};

export type CallMonitor = {
  /** Watches all calls from now on. It must come before the library for calls is loaded. */
  start(config: MonitorConfig): Promise<void>;
  setConfig(config: MonitorConfig): void;
};
