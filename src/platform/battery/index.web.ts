import {toPercent} from './toPercent';
import type {Battery} from './types';

type BatteryManager = EventTarget & {level: number};

/** Not every browser tells it. */
const findBattery = async () =>
  (navigator as {getBattery?: () => Promise<BatteryManager>}).getBattery?.();

export const battery: Battery = {
  getLevel: async () => toPercent((await findBattery())?.level ?? -1),
  onLevel: listener => {
    const end = new AbortController();
    findBattery().then(found =>
      found?.addEventListener('levelchange', () => listener(toPercent(found.level) ?? 100), {
        signal: end.signal,
      }),
    );
    return () => end.abort();
  },
};
