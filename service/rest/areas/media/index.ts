import type {Area} from '../../calls';

/** Calls about the pages and media folders of sessions. */
export const mediaAreas: Area[] = [];
