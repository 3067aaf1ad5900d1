import {RRule} from 'rrule';
import {type EventTimes, getStart} from '../form/eventTimes';

/** Whether an event with these times is ever to be found: its rule can have ended by then. */
export const takesPlace = (recurrence: string | null | undefined, times: EventTimes) => {
  const start = getStart(times);
  try {
    const rule = RRule.parseString(recurrence ?? '');
    return !rule.until || new RRule({...rule, dtstart: start}).after(start, true) !== null;
  } catch {
    // Others write rules that the library can't read. Their end stays unknown.
    return true;
  }
};
