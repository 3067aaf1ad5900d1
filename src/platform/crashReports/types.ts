export type CrashReports = {
  log(text: string): void;
  recordError(error: Error): void;
  setUserId(id: string): void;
  setAttributes(attributes: Record<string, string>): void;
};
