import type {HubMethods} from './types';

/** What clients ask of the hub about the users of sessions and their invitations. */
export const peopleMethods: HubMethods = {};
