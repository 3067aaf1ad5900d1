/*
 * Describes the calendar requests as plain objects with method, address and content; sending them
 * is left to the caller. In most builders the ids are taken out of the argument for the address,
 * and the rest becomes the body or the query. The types above the builders say what each body has
 * to hold.
 */
import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import type {
  CalendarEventTransparencyTypes,
  CalendarEventTypes,
  CalendarEventVisibilityTypes,
  CalendarModeTypes,
} from './records/calendarCodes';

/** Whose calendar. */
type OfUser = {userId: number};
type OfEvent = OfUser & {eventId: number};

/** The days that are asked for, from the first moment to the last. */
type EventsPage = OfUser & {startDate: string; endDate: string; skip: number; take: number};

type Period = {startDate: string; endDate: string};

/**
 * Shared by adding and changing an event.
 */
export type EventBody = Period & {
  title: string | null;
  description: string | null;
  /** Absent without a session. */
  contentId?: number;
  attendees: number[];
  transparency: CalendarEventTransparencyTypes;
  visibility: CalendarEventVisibilityTypes;
  type: CalendarEventTypes;
  /** For a new event alone: a change leaves the repetition as it is. */
  recurrence?: string | null;
};

/**
 * A period that is offered as slots for others to book, in place of a single event.
 */
export type SlotSeriesBody = Period & {
  title: string | null;
  description: string | null;
  interval: number;
};

export type BookingBody = Period & {title: string; description: string; contentId?: number};

/**
 * `satisfies` checks the builders against the common type but keeps the exact arguments of each,
 * so callers are still checked one by one.
 */
export const calendarRequests = {
  getCalendarsRequest: () => ({method: 'get', url: '/api/calendars/list'}),
  subscribeToCalendarRequest: (userId: number) => ({
    method: 'post',
    url: apiPath`/api/calendars/${userId}/subscribe`,
  }),
  unsubscribeFromCalendarRequest: (userId: number) => ({
    method: 'delete',
    url: apiPath`/api/calendars/${userId}/unsubscribe`,
  }),
  displayCalendarRequest: ({userId, mode}: OfUser & {mode: CalendarModeTypes}) => ({
    method: 'put',
    url: apiPath`/api/calendars/${userId}/display`,
    data: {mode},
  }),

  // The user goes into the path, and the dates with skip and take into the query. Take 50 with
  // skip 0 asks for the first 50 events, skip 50 for those after them.
  getCalendarEventsRequest: ({userId, ...params}: EventsPage) => ({
    method: 'get',
    url: apiPath`/api/calendars/${userId}/events`,
    params,
  }),
  getSelectedCalendarEventRequest: (calendarOwnerId: number, eventId: number) => ({
    method: 'get',
    url: apiPath`/api/calendars/${calendarOwnerId}/events/${eventId}`,
  }),
  addCalendarEventRequest: ({userId, ...data}: OfUser & EventBody) => ({
    method: 'post',
    url: apiPath`/api/calendars/${userId}/events`,
    data,
  }),
  // For user 5 and event 12 the path ends in 5/events/12, and the body holds neither id. Events
  // and slot series are both changed this way, hence the two kinds of body.
  editCalendarEventRequest: ({
    userId,
    eventId,
    ...data
  }: OfEvent & (EventBody | SlotSeriesBody)) => ({
    method: 'put',
    url: apiPath`/api/calendars/${userId}/events/${eventId}`,
    data,
  }),
  deleteCalendarEventRequest: (calendarOwnerId: number, eventId: number) => ({
    method: 'delete',
    url: apiPath`/api/calendars/${calendarOwnerId}/events/${eventId}`,
  }),
  // Two users are involved: the path names the one whose calendar has the event now, the body the
  // one who is to get it.
  changeEventOwnerRequest: ({
    calendarOwnerId,
    newEventOwnerId,
    eventId,
  }: {
    calendarOwnerId: number;
    newEventOwnerId: number;
    eventId: number;
  }) => ({
    method: 'put',
    url: apiPath`/api/calendars/${calendarOwnerId}/events/${eventId}/owner`,
    data: {userId: newEventOwnerId},
  }),

  // The id is that of the series, and the path needs the calendar the series is in, which needn't
  // be the current user's.
  getAppointmentSlotsRequest: (calendarOwnerId: number, eventId: number) => ({
    method: 'get',
    url: apiPath`/api/calendars/${calendarOwnerId}/appointmentslots/${eventId}/free`,
  }),
  addCalendarAppointmentSlotsRequest: ({userId, ...data}: OfUser & SlotSeriesBody) => ({
    method: 'post',
    url: apiPath`/api/calendars/${userId}/appointmentslots`,
    data,
  }),
  // The rest is sent as it comes: fields that a caller spreads in beyond BookingBody, such as
  // those of a slot, end up in the body too.
  addCalendarAppointmentRequest: ({userId, eventId, ...data}: OfEvent & BookingBody) => ({
    method: 'post',
    url: apiPath`/api/calendars/${userId}/appointmentslots/${eventId}/book`,
    data,
  }),
} satisfies RequestBuilders;
