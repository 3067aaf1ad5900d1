import {object} from 'yup';
import {
  type EventTimes,
  endTimeRule,
  getFirstTimes,
  getTimesOf,
  wordRules,
} from '../form/eventTimes';
import type {CalendarEventDetails} from '../records/calendarRecords';

export type AppointmentSlotsFormValues = EventTimes & {
  title: string;
  description: string;
  /** Minutes of each slot, in digits. */
  interval: string;
};

const HALF_AN_HOUR = '30';

export const getInitialValuesFromCurrentDate = (
  currentDate: string,
): AppointmentSlotsFormValues => ({
  ...getFirstTimes(currentDate),
  title: '',
  description: '',
  interval: HALF_AN_HOUR,
});

export const getInitialValuesFromEvent = (
  event: CalendarEventDetails,
): AppointmentSlotsFormValues => ({
  ...getTimesOf(event),
  title: event.title ?? '',
  description: event.description ?? '',
  interval: String(event.interval || 1),
});

export const validationSchema = object({
  ...wordRules,
  endTime: endTimeRule("Appointment slots can't end before they start"),
});
