import {StyleSheet, View} from 'react-native';
import HeaderComponent, {HeaderSettingsControl} from '@/ui/components/headers';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';
import {CalendarAppointmentFormModal} from '../booking/CalendarAppointmentFormModal';
import {useNewDraft} from '../form/draft';
import type {FreeAppointmentSlot, SelectedCalendarEvent} from '../records/calendarRecords';
import {SelectedEventContent} from './SelectedEventContent';

type SelectedEventProps = {
  isOffline: boolean;
  /** Absent until it is loaded. */
  event?: SelectedCalendarEvent;
  selectedDay: string;
  appointmentSlots: FreeAppointmentSlot[];
  onBook: (slot: FreeAppointmentSlot) => void;
  getAppointmentSlots: () => void;
  goBack: () => void;
};

export const SelectedEvent = ({
  isOffline,
  event,
  selectedDay,
  appointmentSlots,
  onBook,
  getAppointmentSlots,
  goBack,
}: SelectedEventProps) => {
  const [isBooking, openCreateAppointment, closeCreateAppointment, selectedAppointmentSlot] =
    useToggle<FreeAppointmentSlot>();
  const {draft, whileOpen} = useNewDraft(isBooking);
  return (
    <View style={styles.screen}>
      <HeaderComponent
        title={event?.userId === 0 ? 'Busy' : event?.title || '(No title)'}
        applyTitleFormating={false}
        goBack={goBack}
        disableOfflineIndicator={!isOffline}
        rightComponent={isOffline && <HeaderSettingsControl />}
      />
      <SelectedEventContent
        isOffline={isOffline}
        event={event}
        selectedDay={selectedDay}
        appointmentSlots={appointmentSlots}
        openCreateAppointment={openCreateAppointment}
      />
      {event && selectedAppointmentSlot && (
        <CalendarAppointmentFormModal
          eventId={event.id}
          selectedAppointmentSlot={selectedAppointmentSlot}
          isVisible={isBooking}
          draft={draft}
          closeCreateAppointment={closeCreateAppointment}
          getAppointmentSlots={getAppointmentSlots}
          onSubmit={whileOpen(() => {
            onBook(selectedAppointmentSlot);
            closeCreateAppointment();
          })}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});
