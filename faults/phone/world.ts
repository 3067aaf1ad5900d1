import {workerData} from 'node:worker_threads';

/**
 * What can happen to one call of the service. "lost": the service has acted, its answer never comes;
 * "late500": it has acted, and a gateway answers in its place. "expired": the token, or the address that a
 * file may be written to, is too old.
 */
export type CallFault = 'unsent' | 'lost' | 'status500' | 'late500' | 'status409' | 'expired';

/** What lies around the client of one phone, and is changed while it runs. */
export const world = {
  accountId: workerData.accountId as number,
  isConnected: true,
  isDiskFull: false,
  isSignInRefused: false,
  latitude: 52,
  /** Each takes one call that carries work. */
  callFaults: [] as CallFault[],
  faultsSeen: 0,
  onNetwork: (_: boolean) => {},
};
