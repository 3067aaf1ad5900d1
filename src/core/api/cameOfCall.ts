import {readTime} from '@/core/helpers/dates';
import type {ApiResponse} from './apiTypes';
import {timeLimits} from './timeLimits';

/** The service tells the time in whole seconds. */
const CLOCK_STEP = 1000;
/**
 * A record that was made later than this belongs to another call. It is twice the limit, since the answer
 * that tells of the record takes time as well.
 */
const LONGEST_CREATION = 2 * timeLimits.call;

/**
 * Whether the service made something at the time of a call of this phone. `response`, which tells of it,
 * also tells the service's time: a phone's clock can be hours off.
 */
export const cameOfCall = (
  createdOn: string | null | undefined,
  sentAt: number,
  {date = ''}: ApiResponse,
) => {
  const lead = Date.now() - (Date.parse(date) || Date.now());
  const time = readTime(createdOn) + lead - sentAt;
  return time >= -CLOCK_STEP && time < LONGEST_CREATION;
};
