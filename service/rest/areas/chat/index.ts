import type {Area} from '../../calls';

/** Calls about chat rooms, messages and translations. */
export const chatAreas: Area[] = [];
