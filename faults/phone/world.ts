import {workerData} from 'node:worker_threads';

/** What can happen to one call of the service. */
export type CallFault = {
  /** It waits for a call that creates something. */
  isForCreation?: boolean;
  /** When the service acts, in milliseconds after the call was sent. Without it, never. */
  actsAfter?: number;
  /** In place of the true answer: a status, none at all, or silence until the client gives up. */
  answer: number | 'none' | 'silence';
};

/** What lies around the client of one phone, and is changed while it runs. */
export const world = {
  accountId: workerData.accountId as number,
  isConnected: true,
  isDiskFull: false,
  isSignInRefused: false,
  latitude: 52,
  /** Each takes one call that brings work to the service, or looks for what became of it. */
  callFaults: [] as CallFault[],
  faultsSeen: 0,
  /** How many calls that create something have failed: the client is about to try again. */
  failedCreations: 0,
  onNetwork: (_: boolean) => {},
};
