import type {HubMethods} from './types';

/** What clients ask of the hub about forms, answers and their records. */
export const formsMethods: HubMethods = {};
