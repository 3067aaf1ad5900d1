import {serviceAddresses} from '../serviceAddresses/index.web';
import type {RemoteConfig} from './types';

let values: Record<string, string> = {};
let fetchedAt = 0;

/** The local service's control page holds the values that the operators would set. */
export const remoteConfig: RemoteConfig = {
  fetchAndActivate: async cacheSeconds => {
    if (fetchedAt && Date.now() - fetchedAt < cacheSeconds * 1000) {
      return;
    }
    const answer = await fetch(`${serviceAddresses.apiHost}/control/remote-config?client`);
    if (!answer.ok) {
      throw new Error(`The remote configuration was answered with status ${answer.status}`);
    }
    values = await answer.json();
    fetchedAt = Date.now();
  },
  getValue: key =>
    key in values ? {value: String(values[key]), source: 'remote'} : {value: '', source: 'static'},
};
