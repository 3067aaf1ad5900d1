import type {HubMethods} from './types';

/** What clients ask of the hub about chat rooms, messages and translations. */
export const chatMethods: HubMethods = {};
