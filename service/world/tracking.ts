/** 0 check in, 1 check out, 2 set by hand, 3 the host was alerted */
type EventType = 0 | 1 | 2 | 3;

export type Marker = {
  id: number;
  contentId: number;
  userId: number;
  createdOn: string;
  coordinates: {Latitude: number; Longitude: number}[];
  eventType: EventType;
};

/** Who has checked in or out where. */
export type Tracking = {markers: Marker[]};

const hour = 3_600_000;

/**
 * A larger hoursAgo means an older marker. The pair is latitude first, and becomes a list with a
 * single point.
 */
const marker = (
  id: number,
  contentId: number,
  userId: number,
  eventType: EventType,
  hoursAgo: number,
  [Latitude, Longitude]: [number, number],
): Marker => ({
  id,
  contentId,
  userId,
  eventType,
  createdOn: new Date(Date.now() - hoursAgo * hour).toISOString(),
  coordinates: [{Latitude, Longitude}],
});

const [ann, ben] = [11, 12];

/**
 * The contentId is a session's id. Ann's three markers in 101 run from oldest to newest and end
 * with a check-out; Ben's check-in in 102 has none after it, so he is still there.
 */
export const createTracking = (): Tracking => ({
  markers: [
    marker(801, 101, ann, 2, 30, [52.5219, 13.4132]),
    marker(802, 101, ann, 0, 27, [52.5206, 13.4098]),
    marker(803, 101, ann, 1, 24, [52.5209, 13.4102]),
    marker(804, 102, ben, 0, 3, [52.5163, 13.3777]),
  ],
});
