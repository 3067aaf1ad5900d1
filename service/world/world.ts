import {createAccounts} from './accounts';
import {createInvitations} from './invitations';
import {createTenants} from './tenants';
import type {Account, Invitation, Tenant} from './types';

/** Everything the service knows, in memory. A feature adds its records here, with a seed of its own. */
export type World = {
  accounts: Account[];
  tenants: Tenant[];
  invitations: Invitation[];
  /** What waits for a user's answer, by the user's id. */
  notificationCounts: Map<number, number>;
  /** The number for a new record, never given out twice. */
  nextId(): number;
};

export const createWorld = (address: string): World => {
  let lastId = 10_000;
  return {
    accounts: createAccounts(),
    tenants: createTenants(address),
    invitations: createInvitations(),
    notificationCounts: new Map([[11, 7]]),
    nextId: () => ++lastId,
  };
};
