/*
 * Builds the sample calendars: a list of events, and a list of who follows whose calendar and in
 * what colour. Event times are offsets from today, worked out when createCalendars runs, so the
 * data is current whenever it is made. Each event goes through one helper that fills in the
 * defaults, and the entries name only what differs.
 */
import {answer, type CalendarEvent, type Calendars, eventType} from './types';

export type {Calendars} from './types';

const [ann, ben, maria, tuan, gus, petra] = [11, 12, 13, 14, 15, 18];
const [highroof, lakeside] = [1, 3];

/** So many days from today, by the clock of this machine. */
const at = (days: number, hours: number, minutes = 0) => {
  const now = new Date();
  // The Date constructor carries days over month ends, so on 3 May an offset of -27 gives 6 April.
  // Hours are local wall time; toISOString then tells the same moment in UTC.
  return new Date(
    now.getFullYear(),
    now.getMonth(),
    now.getDate() + days,
    hours,
    minutes,
  ).toISOString();
};

type Seed = Partial<Omit<CalendarEvent, 'attendees'>> & {
  attendees?: [userId: number, status: number][];
};

/**
 * The extra fields are spread last, so they replace the defaults, tenant included. Attendee ids
 * derive from the event's: 8001 gives 80010, 80011 and 80012, and an eleventh attendee would take
 * the first id of 8002.
 */
const event = (
  id: number,
  ownerId: number,
  title: string | null,
  startDate: string,
  endDate: string,
  {attendees = [], ...more}: Seed = {},
): CalendarEvent => ({
  id,
  tenantId: highroof,
  ownerId,
  type: eventType.event,
  title,
  description: null,
  startDate,
  endDate,
  transparency: 0,
  isPrivate: false,
  recurrence: null,
  interval: null,
  attendees: attendees.map(([userId, status], index) => ({id: id * 10 + index, userId, status})),
  contentId: null,
  seriesId: null,
  ...more,
});

const longName =
  'Scaffolding at the school in Upper Ridgeton, with the insurer and the neighbours of both sides';

/**
 * Some entries depend on each other. Appointment 8006 points to the slots of 8005 through seriesId
 * and has the same half hour, so move both together. The weekly meeting 8009 began 27 days ago, so
 * it recurs on day -27 + 28 = 1, tomorrow.
 */
export const createCalendars = (): Calendars => ({
  events: [
    event(8001, ann, 'Roof visit, Gable Street 4', at(0, 9), at(0, 10), {
      description: 'Bring the long ladder. The key hangs beside the back door.',
      contentId: 101,
      attendees: [
        [petra, answer.accepted],
        [gus, answer.declined],
        [tuan, answer.pending],
      ],
    }),
    event(8002, ann, null, at(0, 11), at(0, 11, 30)),
    event(8003, ben, 'At the dentist', at(0, 12), at(0, 13), {isPrivate: true}),
    event(8004, ben, 'Advice on solar panels', at(0, 14), at(0, 15, 30), {
      type: eventType.slots,
      interval: 30,
    }),
    event(8005, ben, 'Handing over keys', at(0, 16), at(0, 16, 30), {
      type: eventType.slots,
      interval: 30,
    }),
    event(8006, ann, 'Keys of the barn', at(0, 16), at(0, 16, 30), {
      type: eventType.appointment,
      seriesId: 8005,
      attendees: [[ben, answer.accepted]],
    }),
    event(8007, ann, longName, at(1, 8), at(3, 17), {attendees: [[ben, answer.accepted]]}),
    event(8008, petra, 'Stocktaking', at(2, 9), at(2, 12)),
    event(8009, ben, 'Team meeting', at(-27, 8, 30), at(-27, 9), {
      recurrence: 'RRULE:FREQ=WEEKLY',
      attendees: [[ann, answer.accepted]],
    }),
    event(8010, tuan, 'Training', at(0, 8), at(0, 16)),
    event(8301, ann, 'Evening call, Mr Brandt', at(0, 18), at(0, 18, 30), {tenantId: lakeside}),
    event(8302, maria, 'Wound check, Mrs Ferri', at(0, 10), at(0, 11), {tenantId: lakeside}),
  ],
  followed: [
    {tenantId: highroof, userId: ann, ownerId: ben, isShown: true, color: null},
    {tenantId: highroof, userId: ann, ownerId: tuan, isShown: false, color: '#C2185B'},
    {tenantId: highroof, userId: ann, ownerId: petra, isShown: false, color: '#F9A825'},
    {tenantId: highroof, userId: ben, ownerId: ann, isShown: true, color: '#2E7D32'},
    {tenantId: lakeside, userId: ann, ownerId: maria, isShown: true, color: '#1565C0'},
    {tenantId: lakeside, userId: maria, ownerId: ann, isShown: true, color: '#6A1B9A'},
  ],
});
