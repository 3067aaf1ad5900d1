import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {comparePrimitiveArrays} from '../attendees/comparePrimitiveArrays';
import {calendarRequests} from '../calendarRequests';
import {CalendarModeTypes} from '../records/calendarCodes';
import {
  calendarItemMapper,
  type ServerCalendar,
  type SubscribedCalendar,
} from '../records/calendarRecords';

const {Uncheck, Check, CheckOnly} = CalendarModeTypes;

/** What the service must be told, so that it shows these calendars and no others. */
export const getDisplayChanges = (shown: readonly number[], wanted: readonly number[]) =>
  wanted.length === 1
    ? [{userId: wanted[0], mode: CheckOnly}]
    : [
        ...shown.filter(id => !wanted.includes(id)).map(userId => ({userId, mode: Uncheck})),
        ...wanted.filter(id => !shown.includes(id)).map(userId => ({userId, mode: Check})),
      ];

/** The calendars that the user follows, and those whose events show. The service keeps both. */
export const useShownCalendars = (isOffline: boolean) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const [calendars, setCalendars] = useState<SubscribedCalendar[]>([]);
  const [shownOwners, setShownOwners] = useState<number[]>([]);
  const [isLoading, setIsLoading] = useState(true);
  const [hasLoaded, setHasLoaded] = useState(false);
  const latestShown = useLatest(shownOwners);
  const latestCalendars = useLatest(calendars);
  const choiceCount = useRef(0);
  /** Calls run one after the other: the service ends with the last choice, and the list comes after it. */
  const calls = useRef(Promise.resolve());
  const callNext = useCallback((call: () => Promise<void>) => {
    calls.current = calls.current.then(call);
  }, []);

  const load = useCallback(
    async (isShownSetKept = false) => {
      const count = choiceCount.current;
      setIsLoading(true);
      try {
        const {data} = await apiFetch(calendarRequests.getCalendarsRequest());
        const loaded = (data as ServerCalendar[]).map(calendarItemMapper);
        setCalendars(loaded);
        setHasLoaded(true);
        if (!isShownSetKept && count === choiceCount.current) {
          const enabled = loaded.filter(({enabled}) => enabled);
          const owners = enabled.map(({calendarOwnerId}) => calendarOwnerId);
          setShownOwners(shown => (comparePrimitiveArrays(shown, owners) ? shown : owners));
        }
      } catch (failure) {
        console.warn('The calendars did not come', failure);
        if (latestCalendars.current.length === 0) {
          // The month stays empty, and would pass for a free one.
          dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
        }
      }
      setIsLoading(false);
    },
    [apiFetch, dispatch, latestCalendars],
  );

  const loadCalendars = useCallback(() => callNext(load), [callNext, load]);
  useEffect(() => {
    if (!isOffline) {
      loadCalendars();
    }
  }, [isOffline, loadCalendars]);

  /** The choice shows at once, whatever the service makes of it. A dropped calendar was told already. */
  const onChangeSelectCalendarsModal = useCallback(
    (owners: number[], droppedOwner?: number) => {
      const shown = latestShown.current.filter(id => id !== droppedOwner);
      const changes = getDisplayChanges(shown, owners);
      choiceCount.current += 1;
      setShownOwners(owners);
      callNext(async () => {
        const answers = await Promise.allSettled(
          changes.map(change => apiFetch(calendarRequests.displayCalendarRequest(change))),
        );
        if (answers.some(({status}) => status === 'rejected')) {
          dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
        }
        await load(true);
      });
    },
    [apiFetch, callNext, dispatch, latestShown, load],
  );

  return {
    calendars,
    shownOwners,
    isLoading,
    hasLoaded,
    loadCalendars,
    onChangeSelectCalendarsModal,
  };
};
