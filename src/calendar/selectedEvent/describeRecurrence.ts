import {RRule} from 'rrule';
import {readTime} from '@/core/helpers/dates';
import {readUntil, toLocalDays} from '../records/ruleDays';

/** The library reads local times as if they were UTC. */
const toItsDay = (date: Date) =>
  new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));

/** "Every week on Monday until March 7, 2025"; nothing for a rule that can't be read. */
export const describeRecurrence = (recurrence: string, startDate: string): string | undefined => {
  // Beside the rule there may be a line that says when and where it begins.
  const line = recurrence.split(/\s+/).find(text => /FREQ=/i.test(text)) ?? '';
  const start = new Date(readTime(startDate));
  const rule = toLocalDays(line, start);
  try {
    const {until, ...options} = RRule.parseString(rule);
    if (options.freq === undefined) {
      // The library would take it for a yearly one.
      return undefined;
    }
    const isMoment = /UNTIL=\w+Z/i.test(rule);
    const words = new RRule({
      // Without a day of its own a week's rule has that of the start.
      byweekday: options.freq === RRule.WEEKLY ? (start.getDay() + 6) % 7 : undefined,
      ...options,
      until: until && isMoment ? toItsDay(readUntil(until, start)) : until,
    });
    return words.toText().replace(/^./, letter => letter.toUpperCase());
  } catch (error) {
    console.warn('The repetition of an event was not understood', error);
    return undefined;
  }
};
