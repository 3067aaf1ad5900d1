/** The microphone can do one thing at a time: whatever starts ends what ran before. */
export type Recorder = {
  /**
   * Records into a new file at the path, and tells again and again how long it is, in milliseconds.
   * Fails when the microphone can't be had.
   */
  start(path: string, onPosition: (position: number) => void): Promise<void>;
  /** Gives the path of the finished file; null when nothing was being recorded. */
  stop(): Promise<string | null>;
};

/** How loud it is around the phone. Keeps nothing of what it hears. */
export type LevelMeter = {
  /** In decibels, four times a second; 0 is the loudest. */
  start(onLevel: (decibels: number) => void): Promise<void>;
  stop(): Promise<void>;
};
