import {startOfDay} from 'date-fns/startOfDay';
import {subDays} from 'date-fns/subDays';
import {readMoment} from '@/core/helpers/dates';
import {getWeekStart} from '@/platform/weekStart';

/** Today the time, in this week the day, before that the date: as the phone's user writes them. */
export const getFormattedDate = (text?: string | null, now = new Date()) => {
  const moment = readMoment(text);
  if (!moment) {
    return '';
  }
  const today = startOfDay(now);
  if (moment >= today) {
    return moment.toLocaleTimeString([], {hour: 'numeric', minute: '2-digit'});
  }
  const daysOfWeek = (now.getDay() - getWeekStart() + 7) % 7;
  return moment >= subDays(today, daysOfWeek)
    ? moment.toLocaleDateString([], {weekday: 'short'})
    : moment.toLocaleDateString();
};
