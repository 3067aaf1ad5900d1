/** Who has checked in or out where. */
export type Tracking = {markers: unknown[]};

export const createTracking = (): Tracking => ({markers: []});
