import {useCallback} from 'react';
import type {ApiRequest} from '@/core/api/apiTypes';
import {timeLimits} from '@/core/api/timeLimits';
import {readTime} from '@/core/helpers/dates';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {calendarRequests} from '../calendarRequests';
import {type CalendarEventTypes, NUMBER_OF_EVENTS_TO_TAKE} from '../records/calendarCodes';
import type {ServerCalendarEvent, ServerCalendarEventSummary} from '../records/calendarRecords';

type Wanted = {
  type: CalendarEventTypes;
  title: string | null;
  description: string | null;
  startDate: string;
  endDate: string;
  contentId?: number;
  attendees?: number[];
};

const isSameText = (one?: string | null, other?: string | null) =>
  (one ?? '').trim() === (other ?? '').trim();

/** The service may keep whole seconds only. */
const isSameMoment = (one: string, other: string) =>
  Math.abs(readTime(one) - readTime(other)) < 1000;

const isSameRow = (event: ServerCalendarEventSummary, wanted: Wanted) =>
  event.Type === wanted.type &&
  isSameText(event.Title, wanted.title) &&
  isSameMoment(event.StartDate, wanted.startDate) &&
  isSameMoment(event.EndDate, wanted.endDate);

/** Somebody can have two events of one name at one time, but then for different people or work. */
const isSameEvent = (event: ServerCalendarEvent, {description, contentId, attendees}: Wanted) => {
  const invited = event.Attendees?.map(({User}) => User?.Id);
  return (
    isSameText(event.Description, description) &&
    (event.ContentId ?? undefined) === contentId &&
    (attendees ?? []).every(id => invited?.includes(id))
  );
};

/** Finds an event in the calendar of the user who may have created it. */
export const useFindEvent = () => {
  const apiFetch = useApiFetch();
  return useCallback(
    async (userId: number, wanted: Wanted) => {
      // The user waits for the answer, as for that to the form.
      const ask = (request: ApiRequest) => apiFetch({...request, timeLimit: timeLimits.message});
      const {startDate, endDate} = wanted;
      const page = {userId, startDate, endDate, skip: 0, take: NUMBER_OF_EVENTS_TO_TAKE};
      const {data} = await ask(calendarRequests.getCalendarEventsRequest(page));
      for (const row of data as ServerCalendarEventSummary[]) {
        if (isSameRow(row, wanted)) {
          const request = calendarRequests.getSelectedCalendarEventRequest(userId, row.Id);
          const event = (await ask(request)).data as ServerCalendarEvent;
          if (isSameEvent(event, wanted)) {
            return event;
          }
        }
      }
      return undefined;
    },
    [apiFetch],
  );
};
