import {StyleSheet, View} from 'react-native';
import {TextTabs} from '@/ui/components/buttons';
import HeaderComponent, {HeaderSettingsControl} from '@/ui/components/headers';
import {KeyboardAvoidingWrapper} from '@/ui/components/layout/KeyboardAvoidingWrapper';
import {palette} from '@/ui/theme/palette';
import {OfflineText} from '../form/OfflineText';
import {CalendarEventTypes} from '../records/calendarCodes';
import {CalendarAppointmentSlotsForm} from '../slots/CalendarAppointmentSlotsForm';
import {CalendarEventForm} from './CalendarEventForm';

type CreateEventsProps = {
  isOffline: boolean;
  currentDate: string;
  eventType: CalendarEventTypes;
  onPickEventType: (eventType: CalendarEventTypes) => void;
  onClose: () => void;
  goToCalendar: () => void;
};

const tabs = {
  Event: CalendarEventTypes.Event,
  'Appointment Slots': CalendarEventTypes.AppointmentSlot,
};
const tabNames = Object.keys(tabs) as (keyof typeof tabs)[];

export const CreateEvents = ({
  isOffline,
  currentDate,
  eventType,
  onPickEventType,
  onClose,
  goToCalendar,
}: CreateEventsProps) => {
  const isEvent = eventType === CalendarEventTypes.Event;
  const Form = isEvent ? CalendarEventForm : CalendarAppointmentSlotsForm;
  return (
    <View style={styles.screen}>
      {isOffline && (
        <>
          <HeaderComponent
            title="Calendar"
            goBack={goToCalendar}
            rightComponent={<HeaderSettingsControl />}
          />
          <OfflineText text="Create Events is not available offline" />
        </>
      )}
      {/* Out of sight, but not gone: what was typed is there again when the network is. */}
      <View style={[styles.screen, isOffline && styles.hidden]}>
        <HeaderComponent title="Create" goBack={onClose} disableOfflineIndicator />
        <TextTabs
          tabs={tabNames}
          selectedTab={isEvent ? 'Event' : 'Appointment Slots'}
          selectTab={tab => onPickEventType(tabs[tab])}
        />
        <KeyboardAvoidingWrapper>
          <Form currentDate={currentDate} onSubmit={onClose} />
        </KeyboardAvoidingWrapper>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  hidden: {display: 'none'},
});
