/** Told of every error that nobody caught. Returns the way to stop. */
export type OnUncaughtError = (listener: (error: unknown) => void) => () => void;
