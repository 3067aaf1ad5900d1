import type {Area} from '../../calls';
import {calendarListCalls} from './calendars';
import {eventCalls} from './events';
import {slotCalls} from './slots';

/** Calls about calendars, their events and the slots that can be booked. */
export const calendarAreas: Area[] = [calendarListCalls, eventCalls, slotCalls];
