import {createTimeWriter} from '@/core/helpers/dates';

/** "07/03/2025, 04:05 PM" */
export const writeAnswerTime = createTimeWriter('dd/MM/yyyy, hh:mm a');
