import type {Area} from '../../calls';

/** Calls about the users of sessions and their invitations. */
export const peopleAreas: Area[] = [];
