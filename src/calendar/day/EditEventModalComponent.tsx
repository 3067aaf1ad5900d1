import HeaderComponent from '@/ui/components/headers';
import {LoadingView} from '@/ui/components/layout/LoadingView';
import {PageModal} from '@/ui/components/sheets';
import {CalendarEventForm} from '../eventForm/CalendarEventForm';
import type {Draft} from '../form/draft';
import {CalendarEventTypes} from '../records/calendarCodes';
import type {CalendarEventDetails} from '../records/calendarRecords';
import {CalendarAppointmentSlotsForm} from '../slots/CalendarAppointmentSlotsForm';

type EditEventModalComponentProps = {
  isVisible: boolean;
  /** Of the event in the list. */
  title?: string | null;
  /** Absent until it is loaded. */
  event?: CalendarEventDetails;
  close: () => void;
  onSaved: () => void;
  draft: Draft;
};

const pageTitles: Record<CalendarEventTypes, string> = {
  [CalendarEventTypes.Event]: 'Edit Event',
  [CalendarEventTypes.AppointmentSlot]: 'Edit Appointment Slots',
  [CalendarEventTypes.Appointment]: 'Edit Appointment',
};

export const EditEventModalComponent = ({
  isVisible,
  title,
  event,
  close,
  onSaved,
  draft,
}: EditEventModalComponentProps) => {
  const pageTitle = (event && pageTitles[event.type]) ?? 'Edit';
  const Form =
    event?.type === CalendarEventTypes.AppointmentSlot
      ? CalendarAppointmentSlotsForm
      : CalendarEventForm;
  return (
    <PageModal aria-label={pageTitle} isVisible={isVisible} onClose={close}>
      <HeaderComponent
        title={pageTitle}
        subTitle={event ? title || '(No title)' : 'Loading'}
        goBack={close}
      />
      <LoadingView isLoading={!event}>
        {event && <Form event={event} onSubmit={onSaved} draft={draft} />}
      </LoadingView>
    </PageModal>
  );
};
