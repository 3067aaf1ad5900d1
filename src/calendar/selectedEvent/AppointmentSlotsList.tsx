import {createTimeWriter} from '@/core/helpers/dates';
import {OutlineButton} from '@/ui/components/buttons';
import type {FreeAppointmentSlot} from '../records/calendarRecords';
import {TIME_FORMAT} from '../records/timeFormat';

type AppointmentSlotsListProps = {
  appointmentSlots: FreeAppointmentSlot[];
  openCreateAppointment: (slot: FreeAppointmentSlot) => void;
};

const writeTime = createTimeWriter(TIME_FORMAT);

export const AppointmentSlotsList = ({
  appointmentSlots,
  openCreateAppointment,
}: AppointmentSlotsListProps) =>
  appointmentSlots.map(slot => (
    <OutlineButton
      key={slot.startDate}
      title={`${writeTime(slot.startDate)} - ${writeTime(slot.endDate)}`}
      onPress={() => openCreateAppointment(slot)}
    />
  ));
