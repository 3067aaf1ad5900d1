import {Fragment} from 'react';
import {StyleSheet} from 'react-native';
import {createTimeWriter} from '@/core/helpers/dates';
import {OutlineButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import type {FreeAppointmentSlot, SelectedCalendarEvent} from '../records/calendarRecords';
import {TIME_FORMAT} from '../records/timeFormat';

type AppointmentSlotsListProps = {
  series: Pick<SelectedCalendarEvent, 'startDate' | 'endDate'>;
  appointmentSlots: FreeAppointmentSlot[];
  openCreateAppointment: (slot: FreeAppointmentSlot) => void;
};

const writeDay = createTimeWriter('EEEE, d MMMM');
const writeTime = createTimeWriter(TIME_FORMAT);

export const AppointmentSlotsList = ({
  series,
  appointmentSlots,
  openCreateAppointment,
}: AppointmentSlotsListProps) => {
  const starts = appointmentSlots.map(({startDate}) => startDate);
  // The last free slots of a long series can all lie on one day: that one needs its name, too.
  const days = [...starts, series.startDate, series.endDate].map(writeDay);
  const hasSeveralDays = new Set(days).size > 1;
  return appointmentSlots.map((slot, index) => (
    <Fragment key={slot.startDate}>
      {hasSeveralDays && days[index] !== days[index - 1] && (
        <Text style={styles.day}>{days[index]}</Text>
      )}
      <OutlineButton
        title={`${writeTime(slot.startDate)} - ${writeTime(slot.endDate)}`}
        onPress={() => openCreateAppointment(slot)}
      />
    </Fragment>
  ));
};

const styles = StyleSheet.create({day: {marginTop: 8, fontWeight: '600'}});
