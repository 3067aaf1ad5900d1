import {subDays} from 'date-fns/subDays';
import {createTimeWriter, readMoment} from '@/core/helpers/dates';
import type {ExternalNotification} from './externalNotification';

const writeDay = createTimeWriter('MMM dd, yyyy');

/** Midnight on the phone's clock. */
const toDay = (moment: Date) => new Date(moment).setHours(0, 0, 0, 0);

/** Puts a heading above the first notification of each day on the user's calendar. */
export const markDays = (notifications: ExternalNotification[]): ExternalNotification[] => {
  const now = new Date();
  const names = new Map([
    [toDay(now), 'Today'],
    [toDay(subDays(now, 1)), 'Yesterday'],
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
