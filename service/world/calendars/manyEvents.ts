import type {World} from '../world';
import {eventType} from './types';

const calendarCount = 20;
const [ann, highroof] = [11, 1];

/**
 * Ann follows so many colleagues, and all events are theirs. They lie in the next month, where each
 * colleague has a day of their own: it shows whether their calendar has come.
 */
export const fillCalendars = ({accounts, calendars, nextId}: World, count: number) => {
  const now = new Date();
  const ben = accounts.find(({id}) => id === 12);
  const colleagues = Array.from({length: calendarCount}, (_, index) => {
    const id = nextId();
    const email = `colleague${index + 1}@example.com`;
    return {...ben, id, name: `Colleague ${index + 1}`, email} as (typeof accounts)[number];
  });
  accounts.push(...colleagues);
  calendars.followed = colleagues.map(({id}) => ({
    tenantId: highroof,
    userId: ann,
    ownerId: id,
    isShown: true,
    color: null,
  }));
  calendars.events = Array.from({length: count}, (_, index) => {
    const day = index % calendarCount;
    const at = (hour: number) =>
      new Date(now.getFullYear(), now.getMonth() + 1, day + 1, hour, index % 60).toISOString();
    return {
      id: nextId(),
      tenantId: highroof,
      ownerId: colleagues[day].id,
      type: eventType.event,
      title: `Visit ${index + 1}`,
      description: null,
      startDate: at(9),
      endDate: at(10),
      transparency: 0,
      isPrivate: false,
      recurrence: null,
      interval: null,
      attendees: [],
      contentId: null,
      seriesId: null,
    };
  });
};
