import type {Area} from '../../calls';

/** Calls about forms, answers and their records. */
export const formsAreas: Area[] = [];
