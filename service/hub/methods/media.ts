import type {HubMethods} from './types';

/** What clients ask of the hub about the pages and media folders of sessions. */
export const mediaMethods: HubMethods = {};
