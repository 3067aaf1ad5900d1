export const eventType = {event: 0, appointment: 1, slots: 2};
export const answer = {pending: 0, declined: 1, accepted: 2};

export type CalendarEvent = {
  id: number;
  tenantId: number;
  ownerId: number;
  type: number;
  title: string | null;
  description: string | null;
  startDate: string;
  endDate: string;
  /** 0 busy, 1 free */
  transparency: number;
  isPrivate: boolean;
  /** A rule as calendars exchange it; the event's start is its start. */
  recurrence: string | null;
  /** Minutes of each slot. */
  interval: number | null;
  attendees: {id: number; userId: number; status: number}[];
  contentId: number | null;
  /** Whose slot was booked. */
  seriesId: number | null;
};

export type FollowedCalendar = {
  tenantId: number;
  userId: number;
  /** Whose calendar. */
  ownerId: number;
  isShown: boolean;
  color: string | null;
};

export type Calendars = {events: CalendarEvent[]; followed: FollowedCalendar[]};
