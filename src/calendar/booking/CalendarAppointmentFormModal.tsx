/*
 * Puts the booking form on a page of its own, with a header whose back button does the same as
 * closing the page.
 */
import HeaderComponent from '@/ui/components/headers';
import {PageModal} from '@/ui/components/sheets';
import type {Draft} from '../form/draft';
import type {FreeAppointmentSlot} from '../records/calendarRecords';
import {CalendarAppoinmentForm} from './CalendarAppoinmentForm';

type CalendarAppointmentFormModalProps = {
  /** Of the series. */
  eventId: number;
  selectedAppointmentSlot: FreeAppointmentSlot;
  isVisible: boolean;
  closeCreateAppointment: () => void;
  onSubmit: () => void;
  getAppointmentSlots: () => void;
  draft: Draft;
};

/**
 * Everything but the visibility and the close handler goes on to the form unchanged. Booking
 * doesn't close the page from here; that is up to the parent's onSubmit.
 */
export const CalendarAppointmentFormModal = ({
  isVisible,
  closeCreateAppointment,
  ...form
}: CalendarAppointmentFormModalProps) => (
  <PageModal aria-label="Book" isVisible={isVisible} onClose={closeCreateAppointment}>
    <HeaderComponent title="Book" goBack={closeCreateAppointment} />
    <CalendarAppoinmentForm {...form} />
  </PageModal>
);
