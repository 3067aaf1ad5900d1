export type Battery = {
  /** In whole percent; null where the device doesn't know. */
  getLevel(): Promise<number | null>;
  /** Tells the level whenever it may have changed. */
  onLevel(listener: (percent: number) => void): () => void;
};
