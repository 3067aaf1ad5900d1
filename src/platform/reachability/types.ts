/**
 * `isConnected` is null while the system can't tell. Only iPhones name the `network`, as "wifi": others end
 * the connections over one that they leave.
 */
export type ReachabilityListener = (isConnected: boolean | null, network?: string) => void;

/** Reports the present state right away and every change after it. Returns the way to stop. */
export type WatchReachability = (listener: ReachabilityListener) => () => void;
