import {answer, type CalendarEvent, eventType} from '../../../world/calendars/types';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {findEvent} from './eventRecords';
import {createEvent} from './events';

const minute = 60_000;

/** The slots of a series that nobody has booked. */
const freeSlots = ({world}: TenantCall, series: CalendarEvent) => {
  const taken = world.calendars.events
    .filter(({seriesId}) => seriesId === series.id)
    .map(({startDate}) => Date.parse(startDate));
  const length = (series.interval || 1) * minute;
  const [start, end] = [Date.parse(series.startDate), Date.parse(series.endDate)];
  const count = Math.floor((end - start) / length);
  return Array.from({length: count}, (_, index) => start + index * length)
    .filter(time => !taken.includes(time))
    .map(time => ({
      StartDate: new Date(time).toISOString(),
      EndDate: new Date(time + length).toISOString(),
    }));
};

export const slotCalls: Area = ({tenant}) => {
  tenant.get('/api/calendars/:userId/appointmentslots/:eventId/free', call =>
    freeSlots(call, findEvent(call)),
  );

  tenant.post('/api/calendars/:userId/appointmentslots', call =>
    createEvent(call, eventType.slots),
  );

  tenant.post('/api/calendars/:userId/appointmentslots/:eventId/book', call => {
    const series = findEvent(call);
    const {startDate, endDate} = call.body;
    const isFree = freeSlots(call, series).some(
      slot => slot.StartDate === startDate && slot.EndDate === endDate,
    );
    if (!isFree) {
      throw new Refusal(409, 'Somebody else has booked this slot.');
    }
    createEvent(call, eventType.appointment, {
      seriesId: series.id,
      attendees: [{id: call.world.nextId(), userId: series.ownerId, status: answer.accepted}],
    });
  });
};
