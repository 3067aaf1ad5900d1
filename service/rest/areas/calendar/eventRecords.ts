import {occurrencesOf} from '../../../world/calendars/occurrences';
import type {CalendarEvent} from '../../../world/calendars/types';
import type {TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {sessionRecord} from '../sessionRecords';
import {calendarsOf, userRecord} from './calendars';

const mayChangeAll = 57;

/** In whose calendars an event stands. */
export const peopleOf = ({ownerId, attendees}: CalendarEvent) => [
  ownerId,
  ...attendees.map(({userId}) => userId),
];

/** Of a private event others learn no more than that somebody is busy. */
const isHidden = (event: CalendarEvent, {account}: TenantCall) =>
  event.isPrivate && !peopleOf(event).includes(account.id);

const summary = (call: TenantCall, event: CalendarEvent, time = event) => ({
  StartDate: time.startDate,
  EndDate: time.endDate,
  UserId: isHidden(event, call) ? 0 : event.ownerId,
  Title: isHidden(event, call) ? null : event.title,
  Type: event.type,
  Id: event.id,
});

/** Each time that an event takes place is a record of its own. */
export const eventList = (call: TenantCall, calendarOf: number, from: number, to: number) =>
  call.world.calendars.events
    .filter(event => event.tenantId === call.tenant.id && peopleOf(event).includes(calendarOf))
    .flatMap(event =>
      occurrencesOf(event, from, to).map(({start, end}) =>
        summary(call, event, {...event, startDate: start, endDate: end}),
      ),
    )
    .sort((one, other) => one.StartDate.localeCompare(other.StartDate));

export const eventRecord = (call: TenantCall, event: CalendarEvent) => {
  const {world} = call;
  if (isHidden(event, call)) {
    return {...summary(call, event), Recurrence: event.recurrence};
  }
  const session = world.sessions.find(({id}) => id === event.contentId);
  return {
    ...summary(call, event),
    User: userRecord(call, event.ownerId),
    Description: event.description,
    Transparency: event.transparency,
    Visibility: Number(event.isPrivate),
    Recurrence: event.recurrence,
    Interval: event.interval ?? 0,
    Attendees: event.attendees.map(({id, userId, status}) => ({
      Id: id,
      Status: status,
      User: userRecord(call, userId),
    })),
    Content: session ? sessionRecord(call, session) : null,
    ContentId: event.contentId,
  };
};

/** An event of a calendar that the caller follows. */
export const findEvent = (call: TenantCall, id = call.id('eventId')) => {
  const followed = calendarsOf(call).map(({ownerId}) => ownerId);
  const event = call.world.calendars.events.find(
    one =>
      one.id === id &&
      one.tenantId === call.tenant.id &&
      peopleOf(one).some(userId => followed.includes(userId)),
  );
  if (!event) {
    throw notFound('The event');
  }
  return event;
};

export const findChangeableEvent = (call: TenantCall) => {
  const event = findEvent(call);
  if (event.ownerId !== call.account.id && !call.membership.permissions.includes(mayChangeAll)) {
    throw new Refusal(403, 'Only the owner can change this event.');
  }
  return event;
};

type News = 'onCalendarEventCreated' | 'onCalendarEventUpdated' | 'onCalendarEventDeleted';

/** Tells those who watch one of the calendars, the one who changed it included. */
export const tellWatchers = ({service, tenant}: TenantCall, news: News, calendarsOf: number[]) =>
  service.hub.send(news, [], {calendarsOf, tenantId: tenant.id});
