import {startOfDay} from 'date-fns/startOfDay';
import {subDays} from 'date-fns/subDays';
import {createTimeWriter, readMoment} from '@/core/helpers/dates';
import type {ExternalNotification} from './externalNotification';

const writeDay = createTimeWriter('MMM dd, yyyy');

const toDay = (moment: Date) => startOfDay(moment).getTime();

/** Puts a heading above the first notification of each day on the user's calendar. */
export const markDays = (
  notifications: ExternalNotification[],
  /** When it began. */
  today: number,
): ExternalNotification[] => {
  const names = new Map([
    [today, 'Today'],
    [subDays(today, 1).getTime(), 'Yesterday'],
  ]);
  const marked = new Set<number>();
  return notifications.map(notification => {
    const moment = readMoment(notification.updatedOn);
    const day = moment && toDay(moment);
    if (day === null || marked.has(day)) {
      return notification;
    }
    marked.add(day);
    return {...notification, day: names.get(day) ?? writeDay(notification.updatedOn)};
  });
};
