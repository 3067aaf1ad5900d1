import {ScrollView, StyleSheet, View} from 'react-native';
import {SessionSearchModalItemContainer} from '@/sessions/search/SessionSearchModalItemContainer';
import Text from '@/ui/components/display/Text';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {Processing} from '@/ui/components/layout/Processing';
import {useInsets} from '@/ui/theme/useInsets';
import {OfflineText} from '../form/OfflineText';
import type {FreeAppointmentSlot, SelectedCalendarEvent} from '../records/calendarRecords';
import {AppointmentSlotsList} from './AppointmentSlotsList';
import {getDateTexts} from './dateTexts';
import {EventAttendees} from './EventAttendees';
import {EventPerson} from './EventPerson';
import {EventSection} from './EventSection';

type SelectedEventContentProps = {
  isOffline: boolean;
  event?: SelectedCalendarEvent;
  selectedDay: string;
  appointmentSlots: FreeAppointmentSlot[];
  openCreateAppointment: (slot: FreeAppointmentSlot) => void;
};

export const SelectedEventContent = ({
  isOffline,
  event,
  selectedDay,
  appointmentSlots,
  openCreateAppointment,
}: SelectedEventContentProps) => {
  const {bottom} = useInsets();
  if (isOffline) {
    return <OfflineText text="Events is not available offline" />;
  }
  if (!event) {
    return <Processing />;
  }
  const {dateTitle, dateSubtitle} = getDateTexts(event, selectedDay);
  const dates = (
    <>
      <Text>{dateTitle}</Text>
      {dateSubtitle && <Text>{dateSubtitle}</Text>}
    </>
  );
  if (event.userId === 0) {
    // Of a busy block nothing else is known.
    return <View style={styles.busy}>{dates}</View>;
  }
  const {title, description, content, user, attendees = []} = event;
  return (
    <ScrollView contentContainerStyle={{paddingBottom: bottom + 20}}>
      <ColumnView>
        {title && (
          <EventSection title="Title">
            <Text style={styles.title}>{title}</Text>
          </EventSection>
        )}
        {description && (
          <EventSection title="Description">
            <Text>{description}</Text>
          </EventSection>
        )}
        <EventSection title="Date">{dates}</EventSection>
        {appointmentSlots.length > 0 && (
          <EventSection title="Appointment Slots">
            <AppointmentSlotsList
              series={event}
              appointmentSlots={appointmentSlots}
              openCreateAppointment={openCreateAppointment}
            />
          </EventSection>
        )}
        {content && (
          <EventSection title="Attached session">
            <View style={styles.session}>
              <SessionSearchModalItemContainer session={content} />
            </View>
          </EventSection>
        )}
        <EventSection title="Owner">
          <EventPerson
            name={user.name}
            email={user.email}
            avatarUrl={user.avatarUrl}
            isAccountDeleted={user.isAccountDeleted}
          />
        </EventSection>
        {attendees.length > 0 && (
          <EventSection title="Attendees">
            <EventAttendees attendeeList={attendees} />
          </EventSection>
        )}
      </ColumnView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  busy: {padding: 16, gap: 4},
  title: {fontWeight: 'bold'},
  // The card brings its own margin at the left.
  session: {marginLeft: -16},
});
