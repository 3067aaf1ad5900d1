import {useNavigation} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {calendarRequests} from '../calendarRequests';
import {CalendarEventTypes} from '../records/calendarCodes';
import {
  type SelectedCalendarEvent,
  type ServerCalendarEvent,
  selectedCalendarEventMapper,
} from '../records/calendarRecords';
import {SelectedEvent} from './SelectedEvent';
import {useFreeSlots} from './useFreeSlots';

type SelectedEventContainerProps = {
  route: {
    params: {
      calendarOwnerId: number;
      eventId: number;
      /** On which the user found the event, as "2025-03-07". */
      selectedDay: string;
    };
  };
};

const SelectedEventContainer = ({route}: SelectedEventContainerProps) => {
  const {calendarOwnerId, eventId, selectedDay} = route.params;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const navigation = useNavigation();
  const isOffline = useAppSelector(isOfflineModeSelector);
  const [selectedEvent, setSelectedEvent] = useState<SelectedCalendarEvent>();
  const hasEvent = useRef(false);
  const {appointmentSlots, loadSlots, reloadSlots, dropSlot} = useFreeSlots(
    calendarOwnerId,
    eventId,
  );

  useEffect(() => {
    if (isOffline) {
      return undefined;
    }
    let isWanted = true;
    const load = async () => {
      const request = calendarRequests.getSelectedCalendarEventRequest(calendarOwnerId, eventId);
      const event = (await apiFetch(request)).data as ServerCalendarEvent;
      if (event.Type === CalendarEventTypes.AppointmentSlot) {
        await loadSlots();
      }
      if (isWanted) {
        setSelectedEvent(selectedCalendarEventMapper(event));
        hasEvent.current = true;
      }
    };
    load().catch(failure => {
      console.warn('An event did not come', failure);
      // What shows stays, and with it a booking that is being filled in.
      if (isWanted && !hasEvent.current) {
        dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
        navigation.goBack();
      }
    });
    return () => {
      isWanted = false;
    };
  }, [apiFetch, calendarOwnerId, dispatch, eventId, isOffline, loadSlots, navigation]);

  return (
    <SelectedEvent
      isOffline={isOffline}
      event={selectedEvent}
      selectedDay={selectedDay}
      appointmentSlots={appointmentSlots}
      onBook={dropSlot}
      getAppointmentSlots={reloadSlots}
      goBack={() => navigation.goBack()}
    />
  );
};

export default SelectedEventContainer;
