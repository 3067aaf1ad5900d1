import {useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {calendarRequests} from '../calendarRequests';
import type {CalendarEventSummary, ServerCalendarEvent} from '../records/calendarRecords';

type EventPage = {event: CalendarEventSummary; isVisible: boolean; close: () => void};

/** All of an event, asked for at each opening of a page about it. A page without it closes. */
export const useEventDetails = ({event, isVisible, close}: EventPage) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const latestClose = useLatest(close);
  const [details, setDetails] = useState<ServerCalendarEvent>();
  // They stay while the page closes, and begin anew with the next opening.
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) {
      setDetails(undefined);
    }
  }
  const {calendarOwnerId, id} = event;
  useEffect(() => {
    if (!isVisible) {
      return undefined;
    }
    const controller = new AbortController();
    const {signal} = controller;
    apiFetch(calendarRequests.getSelectedCalendarEventRequest(calendarOwnerId, id), signal).then(
      ({data}) => setDetails(data as ServerCalendarEvent),
      failure => {
        if (!signal.aborted) {
          console.warn('An event did not come', failure);
          dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
          latestClose.current();
        }
      },
    );
    return () => controller.abort();
  }, [apiFetch, calendarOwnerId, dispatch, id, isVisible, latestClose]);
  return details;
};
