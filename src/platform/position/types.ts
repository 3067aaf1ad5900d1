export type Position = {
  latitude: number;
  longitude: number;
  /** Metres */
  altitude: number | null;
  accuracy: number | null;
  /** When it was measured, in milliseconds. */
  timestamp: number;
};
/** Asks the phone once. Fails when it can't tell or isn't allowed to. */
export type GetPosition = () => Promise<Position>;
