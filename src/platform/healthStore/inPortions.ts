import type {HealthSample, ReadNextSamples} from './types';

/** So many samples are sent to the service at once. */
export const PORTION = 1000;

/** Oldest first, from a moment on, and not more than the limit. */
type ReadSamples = (from: number, limit: number) => Promise<HealthSample[]>;

/** For a store that is asked by time. The last moment of a full portion may go on in the next one. */
export const inPortions = (read: ReadSamples, from: number): ReadNextSamples => {
  let next = from;
  let isDone = false;
  return async () => {
    if (isDone) {
      return [];
    }
    const found = await read(next, PORTION);
    // An iPhone counts finer than milliseconds: what it gives again may have been read already.
    const samples = found.filter(({time}) => time >= next);
    isDone = found.length < PORTION;
    if (isDone) {
      return samples;
    }
    const last = found[found.length - 1].time;
    const older = samples.filter(({time}) => time < last);
    next = older.length > 0 ? last : last + 1;
    return older.length > 0 ? older : samples;
  };
};
