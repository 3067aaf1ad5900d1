import {readTime} from '@/core/helpers/dates';
import type {ApiResponse} from './apiTypes';
import {timeLimits} from './timeLimits';

/** The service tells the time in whole seconds. */
const CLOCK_STEP = 1000;
/** What was made later came out of something else. The answer that tells it takes its time as well. */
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
