import {
  type ServerSession,
  type SessionListEntry,
  SessionStatus,
} from '@/sessions/state/sessionListRecords';
import {sessionMapper} from '@/sessions/state/sessionMapper';
import {generateColorByName} from '@/ui/theme/nameColor';
import type {
  AttendeeStatusTypes,
  CalendarEventTransparencyTypes,
  CalendarEventTypes,
  CalendarEventVisibilityTypes,
} from './calendarCodes';

export type ServerCalendarUser = {
  Id: number;
  Name: string;
  UserName?: string;
  FirstName?: string | null;
  LastName?: string | null;
  Email?: string | null;
  AvatarUrl?: string | null;
  IsAccountDeleted?: boolean;
};

export type ServerCalendar = {
  /** The user wants to see it. */
  Enabled: boolean;
  Color?: string | null;
  CalendarOwnerId: number;
  CalendarOwner: ServerCalendarUser;
};

export type ServerCalendarEventSummary = {
  StartDate: string;
  EndDate: string;
  /** The owner; 0 where the user may know no more than that somebody is busy. */
  UserId: number;
  Title?: string | null;
  Type: CalendarEventTypes;
  Id: number;
};

export type ServerCalendarEvent = ServerCalendarEventSummary & {
  User?: ServerCalendarUser | null;
  Description?: string | null;
  Transparency: CalendarEventTransparencyTypes;
  Visibility: CalendarEventVisibilityTypes;
  /** The rule of a repeating event, as calendars exchange it. */
  Recurrence?: string | null;
  /** Minutes of one slot in a series. */
  Interval?: number | null;
  /** Of somebody who was invited by address alone the service may have no record. */
  Attendees?: {Id: number; Status: AttendeeStatusTypes; User?: ServerCalendarUser | null}[] | null;
  Content?: ServerSession | null;
  ContentId?: number | null;
};

export type ServerAppointmentSlot = {StartDate: string; EndDate: string};

/** The colour of a calendar whose owner has chosen none. */
export const generateColorByEmail = (email: string) => generateColorByName(email, '');

export const calendarItemMapper = ({
  Enabled,
  Color,
  CalendarOwnerId,
  CalendarOwner: owner,
}: ServerCalendar) => ({
  enabled: Enabled,
  color: Color || generateColorByEmail(owner.Email ?? ''),
  calendarOwnerId: CalendarOwnerId,
  calendarOwnerName: owner.Name,
  calendarOwnerUserName: owner.UserName,
  calendarOwnerFirstName: owner.FirstName,
  calendarOwnerLastName: owner.LastName,
  calendarOwnerEmail: owner.Email,
  calendarOwnerAvatarUrl: owner.AvatarUrl,
  isDeleted: owner.IsAccountDeleted,
});

export type SubscribedCalendar = ReturnType<typeof calendarItemMapper>;

export const getColorById = (ownerId: number, calendars: SubscribedCalendar[]) =>
  calendars.find(({calendarOwnerId}) => calendarOwnerId === ownerId)?.color;

const summaryMapper = (event: ServerCalendarEventSummary) => ({
  startDate: event.StartDate,
  endDate: event.EndDate,
  userId: event.UserId,
  title: event.Title,
  type: event.Type,
  id: event.Id,
});

/** In whose calendar an event was found, and how that is drawn. */
type Place = {calendarOwnerId: number; color?: string};

export type CalendarEventSummary = ReturnType<typeof summaryMapper> & Place;

export const eventListMapper = (
  events: ServerCalendarEventSummary[],
  calendarOwnerId: number,
  color?: string,
): CalendarEventSummary[] =>
  events.map(event => ({...summaryMapper(event), calendarOwnerId, color}));

type SessionRules = [userId?: number, isBillingEnabled?: boolean, activationsLimit?: number | null];

export const calendarEventMapper = (
  event: ServerCalendarEvent,
  {calendarOwnerId, color}: Place,
  ...rules: SessionRules
) => ({
  ...summaryMapper(event),
  user: event.User,
  description: event.Description,
  transparency: event.Transparency,
  visibility: event.Visibility,
  recurrence: event.Recurrence,
  interval: event.Interval,
  attendees: event.Attendees,
  content: event.Content ? sessionMapper(event.Content, ...rules) : undefined,
  contentId: event.ContentId,
  calendarOwnerId,
  color,
});

export type CalendarEventDetails = ReturnType<typeof calendarEventMapper>;

/** An attached session always shows as one that opens, so its status is `APPROVE`. */
const openSessionMapper = (session: ServerSession): SessionListEntry => ({
  ...sessionMapper(session),
  status: SessionStatus.APPROVE,
});

export const selectedCalendarEventMapper = (event: ServerCalendarEvent) => ({
  startDate: event.StartDate,
  endDate: event.EndDate,
  userId: event.UserId,
  title: event.Title,
  description: event.Description,
  recurrence: event.Recurrence,
  id: event.Id,
  user: {
    name: event.User?.Name,
    email: event.User?.Email,
    avatarUrl: event.User?.AvatarUrl,
    isAccountDeleted: event.User?.IsAccountDeleted,
  },
  attendees: event.Attendees?.map(({User, Status, Id}) => ({
    userName: User?.Name,
    userEmail: User?.Email,
    userAvatarUrl: User?.AvatarUrl,
    userIsAccountDeleted: User?.IsAccountDeleted,
    status: Status,
    id: Id,
  })),
  content: event.Content ? openSessionMapper(event.Content) : undefined,
});

export type SelectedCalendarEvent = ReturnType<typeof selectedCalendarEventMapper>;
export type EventAttendee = NonNullable<SelectedCalendarEvent['attendees']>[number];

export const calendarAppointmentSlotsMapper = (slots: ServerAppointmentSlot[]) =>
  slots.map(({StartDate, EndDate}) => ({startDate: StartDate, endDate: EndDate}));

export type FreeAppointmentSlot = ReturnType<typeof calendarAppointmentSlotsMapper>[number];

export const changeOwnerModalUserMapper = ({
  Id,
  Name,
  UserName,
  Email,
  AvatarUrl,
}: ServerCalendarUser) => ({Id, Name, UserName, Email, AvatarUrl});

export type EventOwnerUser = ReturnType<typeof changeOwnerModalUserMapper>;
