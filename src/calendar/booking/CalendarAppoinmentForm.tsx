/*
 * Collects a title, a description and an optional session for one free slot and sends the booking.
 * The texts and the session are tied to the draft that the parent passes in, while the times come
 * from the slot and are only shown. On submit, book joins the slot with what was entered and gives
 * useSave both the request and a way to look the event up. The parent learns of the outcome
 * through onSubmit and getAppointmentSlots.
 */
import {useState} from 'react';
import {object} from 'yup';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {FormikInput} from '@/ui/components/inputs';
import {FormPage} from '@/ui/components/layout/FormPage';
import {CalendarAttachSessionContainer} from '../attachSession/CalendarAttachSessionContainer';
import {calendarRequests} from '../calendarRequests';
import {DescriptionField} from '../form/DescriptionField';
import {type Draft, useDraftForm, useDraftState} from '../form/draft';
import {type EventTimes, getTimesOf, wordRules} from '../form/eventTimes';
import {showFirstError} from '../form/showFirstError';
import {TimesFields} from '../form/TimesFields';
import {useFindEvent} from '../form/useFindEvent';
import {useSave} from '../form/useSave';
import {CalendarEventTypes} from '../records/calendarCodes';
import type {FreeAppointmentSlot} from '../records/calendarRecords';

export type BookingFormValues = EventTimes & {title: string; description: string};

const createInitialValues = (slot: FreeAppointmentSlot): BookingFormValues => ({
  ...getTimesOf(slot),
  title: '',
  description: '',
});

/**
 * Only the word rules are checked. The times need no check here, since their fields are disabled.
 */
const validationSchema = object(wordRules);

type CalendarAppoinmentFormProps = {
  /** Of the series. */
  eventId: number;
  selectedAppointmentSlot: FreeAppointmentSlot;
  /** Comes once the slot is the user's. */
  onSubmit: () => void;
  /** Loads the free slots anew: the one that was asked for is taken now, by this user or another. */
  getAppointmentSlots: () => void;
  draft: Draft;
};

/** Books one slot of a series. */
export const CalendarAppoinmentForm = ({
  eventId,
  selectedAppointmentSlot,
  onSubmit,
  getAppointmentSlots,
  draft,
}: CalendarAppoinmentFormProps) => {
  const userId = useAppSelector(currentUserIdSelector);
  const findEvent = useFindEvent();
  const {isSaving, save} = useSave(onSubmit, {draft, onAnswered: getAppointmentSlots});
  // Computed once, at the first render: another slot passed later to the same mounted form would
  // change what is booked but not the times shown.
  const [initialValues] = useState(() => createInitialValues(selectedAppointmentSlot));
  const form = useDraftForm<BookingFormValues>(draft, {schema: validationSchema, initialValues});
  const [attachedSession, setAttachedSession] = useDraftState<SessionListEntry | null>(
    draft,
    'attachedSession',
    null,
  );
  // True while a session that is to be attached is still on its way. The page then counts as
  // saving, so that the booking isn't sent without it.
  const [isSessionAwaited, setIsSessionAwaited] = useState(false);

  const book = ({title, description}: BookingFormValues) => {
    // Without a user there is no calendar to book into, so nothing is sent.
    if (userId === undefined) {
      return;
    }
    // The slot's own texts: the service knows it by them.
    const booking = {
      ...selectedAppointmentSlot,
      title,
      description,
      ...(attachedSession && {contentId: attachedSession.id}),
    };
    // The user here is the one who books, and eventId is the series. The lookup searches that
    // user's calendar for the same values as were sent, with the type of an appointment added.
    save(calendarRequests.addCalendarAppointmentRequest({userId, eventId, ...booking}), () =>
      findEvent(userId, {...booking, type: CalendarEventTypes.Appointment}),
    );
  };

  return (
    <FormPage
      buttonTitle="Book"
      onSubmit={form.handleSubmit(book, showFirstError)}
      isSaving={isSaving || isSessionAwaited}
    >
      <FormikInput formikProps={form} name="title" label="Title" autoCapitalize="none" />
      <DescriptionField form={form} />
      <TimesFields form={form} disabled />
      <CalendarAttachSessionContainer
        currentSession={attachedSession}
        onChangeSession={setAttachedSession}
        onAwaitSession={setIsSessionAwaited}
      />
    </FormPage>
  );
};
