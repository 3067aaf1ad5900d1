import {startOfDay} from 'date-fns/startOfDay';
import {readMoment, writeDay} from '@/core/helpers/dates';
import type {ExternalNotification} from './externalNotification';

/** Puts a heading above the first notification of each day on the user's calendar. */
export const markDays = (
  notifications: ExternalNotification[],
  /** When the present day began. */
  today: number,
): ExternalNotification[] => {
  const marked = new Set<number>();
  return notifications.map(notification => {
    const moment = readMoment(notification.updatedOn);
    const day = moment && startOfDay(moment).getTime();
    if (day === null || marked.has(day)) {
      return notification;
    }
    marked.add(day);
    return {...notification, day: writeDay(notification.updatedOn, today)};
  });
};
