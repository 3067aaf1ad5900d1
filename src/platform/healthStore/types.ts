/** Their values come in °C, mmol/l, mmHg, percent, beats a minute, centimetres and kilograms. */
export type HealthMeasure =
  | 'temperature'
  | 'glucose'
  | 'systolicPressure'
  | 'diastolicPressure'
  | 'oxygen'
  | 'pulse'
  | 'restingPulse'
  | 'height'
  | 'weight';

export type HealthSample = {
  /** When it was taken, in milliseconds. */
  time: number;
  value: number;
};

/** Gives the next samples, or none when all have been read. */
export type ReadNextSamples = () => Promise<HealthSample[]>;

/** What the phone knows of its user's health. Nothing is ever written there. */
export type HealthStore = {
  /** What the user calls it. */
  name: string;
  /**
   * Whether the store may be read. Never asks the user. An iPhone only tells that the user has answered:
   * what he keeps to himself looks as if there were none.
   */
  checkAccess(): Promise<boolean>;
  /** Asks the user. */
  requestAccess(): Promise<boolean>;
  /**
   * Reads from a moment on, oldest first, in portions. No two of them share a moment: a reading that is
   * broken off between two can go on later behind the last sample, and misses nothing.
   */
  openSamples(measure: HealthMeasure, from: number): ReadNextSamples;
};
