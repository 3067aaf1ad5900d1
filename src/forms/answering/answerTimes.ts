import {format} from 'date-fns/format';
import {readMoment} from '@/core/helpers/dates';

const createWriter = (pattern: string) => (moment?: string | null) => {
  const date = readMoment(moment);
  return date ? format(date, pattern) : '';
};

/** "07/03/2025, 04:05 PM", in the phone's time */
export const writeAnswerTime = createWriter('dd/MM/yyyy, hh:mm a');

/** "Fr 16:05, March 7, 2025", in the phone's time */
export const writeListTime = createWriter('EEEEEE HH:mm, MMMM d, yyyy');
