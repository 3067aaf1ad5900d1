import {format} from 'date-fns/format';
import {parseISO} from 'date-fns/parseISO';
import {createTimeWriter} from '@/core/helpers/dates';
import type {SelectedCalendarEvent} from '../records/calendarRecords';
import {TIME_FORMAT} from '../records/timeFormat';
import {describeRecurrence} from './describeRecurrence';

const DAY = 'EEEE, d MMMM, ';
const writeTime = createTimeWriter(TIME_FORMAT);
const writeDayAndTime = createTimeWriter(DAY + TIME_FORMAT);

/**
 * When an event takes place. One that repeats began some day: the user wants to know of the day on which it
 * was found.
 */
export const getDateTexts = (
  {recurrence, startDate, endDate}: SelectedCalendarEvent,
  selectedDay: string,
) =>
  recurrence
    ? {
        dateTitle: `${format(parseISO(selectedDay), DAY)}${writeTime(startDate)} - ${writeTime(endDate)}`,
        dateSubtitle: describeRecurrence(recurrence, startDate),
      }
    : {dateTitle: `${writeDayAndTime(startDate)} - ${writeDayAndTime(endDate)}`};
