import type {Area} from '../../calls';

/** Calls about the open session itself, its metadata and its map. */
export const workspaceAreas: Area[] = [];
