import {useCallback, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {calendarRequests} from '../calendarRequests';
import {
  calendarAppointmentSlotsMapper,
  type FreeAppointmentSlot,
  type ServerAppointmentSlot,
} from '../records/calendarRecords';

/** The slots of a series that can still be booked. */
export const useFreeSlots = (calendarOwnerId: number, eventId: number) => {
  const apiFetch = useApiFetch();
  const [slots, setSlots] = useState<FreeAppointmentSlot[]>([]);
  /** The starts of those that the user has booked. No answer brings them back. */
  const [booked, setBooked] = useState<string[]>([]);

  const loadSlots = useCallback(async () => {
    const request = calendarRequests.getAppointmentSlotsRequest(calendarOwnerId, eventId);
    const {data} = await apiFetch(request);
    setSlots(calendarAppointmentSlotsMapper(data as ServerAppointmentSlot[]));
  }, [apiFetch, calendarOwnerId, eventId]);

  /** Others book as well. What shows stays when no answer comes. */
  const reloadSlots = () =>
    loadSlots().catch(failure => console.warn('The free slots did not come', failure));

  const dropSlot = ({startDate}: FreeAppointmentSlot) =>
    setBooked(starts => [...starts, startDate]);

  return {
    appointmentSlots: slots.filter(({startDate}) => !booked.includes(startDate)),
    loadSlots,
    reloadSlots,
    dropSlot,
  };
};
