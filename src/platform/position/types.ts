export type Coordinates = {
  latitude: number;
  longitude: number;
  /** Metres */
  altitude: number | null;
  accuracy: number | null;
  /** Degrees from north, and metres a second; null while the phone rests. */
  heading: number | null;
  speed: number | null;
};
export type Position = {
  coords: Coordinates;
  /** When it was measured, in milliseconds. */
  timestamp: number;
};
/**
 * Asks the phone once; a position that it has known for no longer than `maxAge`, in milliseconds, will do.
 * Fails when the phone can't tell or isn't allowed to.
 */
export type GetPosition = (maxAge?: number) => Promise<Position>;
