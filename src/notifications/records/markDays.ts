import {subDays} from 'date-fns/subDays';
import {createTimeWriter} from '@/core/helpers/dates';
import type {ExternalNotification} from './externalNotification';

const writeDay = createTimeWriter('MMM dd, yyyy');

/** Puts a heading above the first notification of each day on the user's calendar. */
export const markDays = (notifications: ExternalNotification[]): ExternalNotification[] => {
  const now = new Date();
  const headings = new Map([
    [writeDay(now.toISOString()), 'Today'],
    [writeDay(subDays(now, 1).toISOString()), 'Yesterday'],
  ]);
  const marked = new Set<string>();
  return notifications.map(notification => {
    const day = writeDay(notification.updatedOn);
    if (marked.has(day)) {
      return notification;
    }
    marked.add(day);
    return {...notification, day: headings.get(day) ?? day};
  });
};
