import type {HubMethods} from './types';

/** What clients ask of the hub about the open session itself, its metadata and its map. */
export const workspaceMethods: HubMethods = {};
