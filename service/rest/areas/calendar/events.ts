import {answer, type CalendarEvent, eventType} from '../../../world/calendars/types';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {findCalendar, findColleague} from './calendars';
import {
  eventList,
  eventRecord,
  findChangeableEvent,
  findEvent,
  peopleOf,
  tellWatchers,
} from './eventRecords';

const longestText = 120;

/** What both forms send. What isn't named stays as it is. */
const readChanges = (call: TenantCall, known?: CalendarEvent): Partial<CalendarEvent> => {
  const {body} = call;
  if (!(Date.parse(body.startDate) < Date.parse(body.endDate))) {
    throw new Refusal(400, 'An event ends after it has begun.');
  }
  for (const text of [body.title, body.description]) {
    if (String(text ?? '').length > longestText) {
      throw new Refusal(400, `No text may be longer than ${longestText} characters.`);
    }
  }
  if (body.contentId !== undefined && body.contentId !== known?.contentId) {
    findSession(call, body.contentId);
  }
  return {
    title: body.title,
    description: body.description,
    startDate: body.startDate,
    endDate: body.endDate,
    ...('interval' in body && {interval: Number(body.interval)}),
    ...('attendees' in body && {
      contentId: body.contentId ?? null,
      transparency: body.transparency,
      isPrivate: body.visibility === 1,
      attendees: (body.attendees as number[]).map(
        userId =>
          known?.attendees.find(one => one.userId === userId) ?? {
            id: call.world.nextId(),
            userId: findColleague(call, userId).id,
            status: answer.pending,
          },
      ),
    }),
  };
};

export const createEvent = (call: TenantCall, type: number, more: Partial<CalendarEvent> = {}) => {
  if (call.id('userId') !== call.account.id) {
    throw new Refusal(403, 'This is not your calendar.');
  }
  const event: CalendarEvent = {
    id: call.world.nextId(),
    tenantId: call.tenant.id,
    ownerId: call.account.id,
    type,
    title: null,
    description: null,
    startDate: '',
    endDate: '',
    transparency: 0,
    isPrivate: false,
    recurrence: call.body.recurrence ?? null,
    interval: null,
    attendees: [],
    contentId: call.body.contentId ?? null,
    seriesId: null,
    ...readChanges(call),
    ...more,
  };
  call.world.calendars.events.push(event);
  tellWatchers(call, 'onCalendarEventCreated', peopleOf(event));
};

export const eventCalls: Area = ({tenant}) => {
  tenant.get('/api/calendars/:userId/events', call => {
    const {ownerId} = findCalendar(call, call.id('userId'));
    const {startDate, endDate, skip, take} = call.query;
    const start = Number(skip ?? 0);
    return eventList(
      call,
      ownerId,
      Date.parse(String(startDate)),
      Date.parse(String(endDate)),
    ).slice(start, start + Number(take ?? 500));
  });

  tenant.get('/api/calendars/:userId/events/:eventId', call => eventRecord(call, findEvent(call)));

  tenant.post('/api/calendars/:userId/events', call => createEvent(call, eventType.event));

  tenant.put('/api/calendars/:userId/events/:eventId', call => {
    const event = findChangeableEvent(call);
    if (event.isPrivate && !peopleOf(event).includes(call.account.id)) {
      throw new Refusal(403, 'This event is private.');
    }
    const before = peopleOf(event);
    Object.assign(event, readChanges(call, event));
    tellWatchers(call, 'onCalendarEventUpdated', [...before, ...peopleOf(event)]);
  });

  tenant.delete('/api/calendars/:userId/events/:eventId', call => {
    const event = findChangeableEvent(call);
    const {events} = call.world.calendars;
    events.splice(events.indexOf(event), 1);
    tellWatchers(call, 'onCalendarEventDeleted', peopleOf(event));
  });

  tenant.put('/api/calendars/:userId/events/:eventId/owner', call => {
    const event = findChangeableEvent(call);
    const before = peopleOf(event);
    event.ownerId = findColleague(call, call.body.userId).id;
    event.attendees = event.attendees.filter(({userId}) => userId !== event.ownerId);
    tellWatchers(call, 'onCalendarEventUpdated', [...before, event.ownerId]);
  });
};
