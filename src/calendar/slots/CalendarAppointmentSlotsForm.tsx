import {useState} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {calendarRequests} from '../calendarRequests';
import {type Draft, useDraftForm} from '../form/draft';
import {getPeriod} from '../form/eventTimes';
import {showFirstError} from '../form/showFirstError';
import {useFindEvent} from '../form/useFindEvent';
import {useSave} from '../form/useSave';
import {CalendarEventTypes} from '../records/calendarCodes';
import type {CalendarEventDetails} from '../records/calendarRecords';
import {CalendarAppointmentSlotsFormComponent} from './CalendarAppointmentSlotsFormComponent';
import {
  type AppointmentSlotsFormValues,
  getInitialValuesFromCurrentDate,
  getInitialValuesFromEvent,
  validationSchema,
} from './slotsFormValues';

type CalendarAppointmentSlotsFormProps = {
  /** Comes once the service has the slots. */
  onSubmit: () => void;
  draft?: Draft;
} & (
  | {/** The day of a new series. */ currentDate: string; event?: undefined}
  | {/** The one to change. */ event: CalendarEventDetails; currentDate?: undefined}
);

/** Publishes a period that others can book slot by slot, or changes one. */
export const CalendarAppointmentSlotsForm = ({
  currentDate,
  event,
  onSubmit,
  draft,
}: CalendarAppointmentSlotsFormProps) => {
  const userId = useAppSelector(currentUserIdSelector);
  const findEvent = useFindEvent();
  const {isSaving, save} = useSave(onSubmit, {draft});
  const [initialValues] = useState(() =>
    event ? getInitialValuesFromEvent(event) : getInitialValuesFromCurrentDate(currentDate),
  );
  const form = useDraftForm<AppointmentSlotsFormValues>(draft, {
    schema: validationSchema,
    initialValues,
  });

  const submit = (values: AppointmentSlotsFormValues) => {
    if (userId === undefined) {
      return;
    }
    const body = {
      userId,
      ...getPeriod(values),
      title: values.title || null,
      description: values.description || null,
      interval: Number(values.interval) || 1,
    };
    if (event) {
      save(calendarRequests.editCalendarEventRequest({...body, eventId: event.id}));
    } else {
      save(calendarRequests.addCalendarAppointmentSlotsRequest(body), () =>
        findEvent(userId, {...body, type: CalendarEventTypes.AppointmentSlot}),
      );
    }
  };

  return (
    <CalendarAppointmentSlotsFormComponent
      form={form}
      buttonTitle={event ? 'Edit Appointment Slots' : 'Create Appointment Slots'}
      isSaving={isSaving}
      isDisabled={Boolean(event) && !form.formState.isDirty}
      onSubmit={form.handleSubmit(submit, showFirstError)}
    />
  );
};
