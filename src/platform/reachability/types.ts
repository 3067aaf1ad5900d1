/** Null while the system can't tell. */
export type ReachabilityListener = (isConnected: boolean | null) => void;

/** Reports the present state right away and every change after it. Returns the way to stop. */
export type WatchReachability = (listener: ReachabilityListener) => () => void;
