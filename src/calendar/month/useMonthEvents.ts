import {useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {hubConnectionSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {calendarRequests} from '../calendarRequests';
import {useOwnChangesListener} from '../ownChanges';
import {NUMBER_OF_EVENTS_TO_TAKE} from '../records/calendarCodes';
import {
  type CalendarEventsByDay,
  calendarEventsByDayMapper,
  getMonthWindow,
} from '../records/calendarEventsByDay';
import {
  type CalendarEventSummary,
  eventListMapper,
  getColorById,
  type ServerCalendarEventSummary,
  type SubscribedCalendar,
} from '../records/calendarRecords';

/** Several choices in a row, of calendars or months, ask once: for the last one. */
const QUIET_TIME = 100;

/** The hub tells of a change at about the time when the service has answered to it. */
const NEWS_DELAY = 2_000;
const NEWS_LEAD = 10_000;

type MonthOptions = {
  /** "2025-03" */
  month: string;
  calendars: SubscribedCalendar[];
  shownOwners: number[];
  isOffline: boolean;
};

/** The events of one calendar, and the month that they were asked for. */
type LoadedCalendar = {month: string; days: CalendarEventsByDay; isIncomplete: boolean};

/** The events of the shown calendars in a month, kept in step with what everybody changes. */
export const useMonthEvents = ({month, calendars, shownOwners, isOffline}: MonthOptions) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const hubConnection = useAppSelector(hubConnectionSelector);
  const [loaded, setLoaded] = useState<Record<number, LoadedCalendar | undefined>>({});
  const [isLoading, setIsLoading] = useState(true);
  const latest = useLatest({month, calendars, shownOwners});
  /** `reload` ends the run before it: what was asked before the last change must not come after it. */
  const lastRun = useRef<AbortController>(undefined);
  const isOutdated = useRef(false);
  const lastNews = useRef(0);

  const reload = useCallback(async () => {
    lastRun.current?.abort();
    lastRun.current = new AbortController();
    const {signal} = lastRun.current;
    const wanted = latest.current;
    const {start, end} = getMonthWindow(wanted.month);

    const loadCalendar = async (userId: number) => {
      const color = getColorById(userId, wanted.calendars);
      const events: CalendarEventSummary[] = [];
      let hasFailed = false;
      try {
        let page: ServerCalendarEventSummary[];
        do {
          const request = calendarRequests.getCalendarEventsRequest({
            userId,
            startDate: start.toISOString(),
            endDate: end.toISOString(),
            skip: events.length,
            take: NUMBER_OF_EVENTS_TO_TAKE,
          });
          page = (await apiFetch(request, signal)).data as ServerCalendarEventSummary[];
          events.push(...eventListMapper(page, userId, color));
        } while (page.length === NUMBER_OF_EVENTS_TO_TAKE);
      } catch (failure) {
        if (!signal.aborted) {
          console.warn('The events of a calendar did not come', failure);
          dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
        }
        hasFailed = true;
      }
      if (signal.aborted) {
        return;
      }
      const days = calendarEventsByDayMapper(events, wanted.month);
      setLoaded(known => {
        // A part of this month replaces another month, but never what has come of this one.
        const isKept = hasFailed && known[userId]?.month === wanted.month;
        return isKept
          ? known
          : {...known, [userId]: {month: wanted.month, days, isIncomplete: hasFailed}};
      });
    };

    setIsLoading(true);
    do {
      isOutdated.current = false;
      await Promise.all(wanted.shownOwners.map(loadCalendar));
    } while (isOutdated.current && !signal.aborted);
    if (!signal.aborted) {
      lastRun.current = undefined;
      setIsLoading(false);
    }
  }, [apiFetch, dispatch, latest]);

  /** Lets a run end first: where news come faster than answers, none would ever show. */
  const followNews = useCallback(() => {
    lastNews.current = Date.now();
    if (lastRun.current) {
      isOutdated.current = true;
    } else {
      void reload();
    }
  }, [reload]);

  /** A lost hub can go unnoticed for long. Without the event on the screen its user would make another. */
  const followOwnChange = useCallback(() => {
    setTimeout(() => {
      if (Date.now() - lastNews.current > NEWS_LEAD) {
        void reload();
      }
    }, NEWS_DELAY);
  }, [reload]);
  useOwnChangesListener(followOwnChange);

  const shown = shownOwners.map(id => `${id} ${getColorById(id, calendars)}`).join();
  // Also for each new connection: nobody repeats what was told in between.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    if (isOffline) {
      lastRun.current?.abort();
      return undefined;
    }
    setIsLoading(true);
    const timer = setTimeout(reload, QUIET_TIME);
    return () => clearTimeout(timer);
  }, [reload, month, shown, hubConnection, isOffline]);
  useEffect(() => () => lastRun.current?.abort(), []);

  useSignalr(signalrEvents.onCalendarEventCreated, followNews, [followNews]);
  useSignalr(signalrEvents.onCalendarEventUpdated, followNews, [followNews]);
  useSignalr(signalrEvents.onCalendarEventDeleted, followNews, [followNews]);

  const shownDays = useMemo(
    () => shownOwners.flatMap(id => (loaded[id] ? [loaded[id].days] : [])),
    [shownOwners, loaded],
  );
  const isIncomplete = shownOwners.some(id => loaded[id]?.isIncomplete);
  return {shownDays, isIncomplete, isLoading: isLoading && !isOffline, reload};
};
