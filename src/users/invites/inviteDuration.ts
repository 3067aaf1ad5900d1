import {addDays} from 'date-fns/addDays';
import {addHours} from 'date-fns/addHours';
import {addMonths} from 'date-fns/addMonths';
import {differenceInCalendarMonths} from 'date-fns/differenceInCalendarMonths';
import type {SessionInvite} from './sessionInvite';

export const periods = ['Hour', 'Day', 'Month'] as const;
export type Period = (typeof periods)[number];
export type Duration = {duration: number; period: Period};

const HOUR = 3_600_000;

// Days and months keep the time of day on the phone's calendar; a missing day becomes the month's last.
const add: Record<Period, (date: Date, amount: number) => Date> = {
  Hour: addHours,
  Day: addDays,
  Month: addMonths,
};

export const getEndDate = (start: Date, {duration, period}: Duration): string =>
  add[period](start, duration).toISOString();

/** In the largest period that fits without a rest; hours can have a fraction. */
export const getDuration = ({
  startDate,
  endDate,
}: Pick<SessionInvite, 'startDate' | 'endDate'>): Duration | null => {
  if (!endDate) {
    return null;
  }
  const [start, end] = [new Date(startDate), new Date(endDate)];
  const months = differenceInCalendarMonths(end, start);
  if (addMonths(start, months).getTime() === end.getTime()) {
    return {duration: months, period: 'Month'};
  }
  const hours = (end.getTime() - start.getTime()) / HOUR;
  return hours % 24 === 0
    ? {duration: hours / 24, period: 'Day'}
    : {duration: hours, period: 'Hour'};
};
