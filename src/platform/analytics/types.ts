/**
 * What phone and browser both offer: a switch that only turns on.
 */
export type Analytics = {enable(): Promise<void>};
