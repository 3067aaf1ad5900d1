import {noteForControlPage, readControl} from '../deviceChannel/index.web';
import {inPortions} from './inPortions';
import type {HealthSample, HealthStore} from './types';

/** No browser has one. The control page plays it: what it holds, and whether the user lets the app read. */
const mayRead = async () => {
  const store = (await readControl('health-store')) as {isAllowed: boolean} | undefined;
  return store?.isAllowed ?? false;
};

export const healthStore: HealthStore = {
  name: 'Health Connect',

  checkAccess: mayRead,

  requestAccess: async () => {
    noteForControlPage('healthStore', {asked: 'access'});
    return mayRead();
  },

  openSamples: (measure, from) =>
    inPortions(async (start, limit) => {
      const query = new URLSearchParams({measure, from: String(start), limit: String(limit)});
      const samples = await readControl(`health-store/samples?${query}`);
      return (samples ?? []) as HealthSample[];
    }, from),
};
