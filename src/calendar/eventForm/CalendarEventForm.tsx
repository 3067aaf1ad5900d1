import {useState} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {comparePrimitiveArrays} from '../attendees/comparePrimitiveArrays';
import {calendarRequests} from '../calendarRequests';
import {type Draft, useDraftForm, useDraftState} from '../form/draft';
import {getPeriod} from '../form/eventTimes';
import {showFirstError} from '../form/showFirstError';
import {useFindEvent} from '../form/useFindEvent';
import {useSave} from '../form/useSave';
import {
  CalendarEventTransparencyTypes,
  CalendarEventTypes,
  CalendarEventVisibilityTypes,
} from '../records/calendarCodes';
import type {CalendarEventDetails} from '../records/calendarRecords';
import {CalendarEventFormComponent} from './CalendarEventFormComponent';
import {createRecurrence} from './createRecurrence';
import {
  type CalendarEventFormValues,
  createInitialValuesFromCurrentDate,
  createInitialValuesFromEvent,
  getFirstPeriod,
  validationSchema,
} from './eventFormValues';

type CalendarEventFormProps = {
  /** Comes once the service has the event. */
  onSubmit: () => void;
  draft?: Draft;
} & (
  | {/** The day of a new event. */ currentDate: string; event?: undefined}
  | {/** The one to change. */ event: CalendarEventDetails; currentDate?: undefined}
);

/** Somebody without an account can't be invited, and has no id to be known by. */
const getParticipants = (event?: CalendarEventDetails) =>
  (event?.attendees ?? []).flatMap(({User}) => (User?.Id ? User : []));

/** Creates an event, or changes one. */
export const CalendarEventForm = ({
  currentDate,
  event,
  onSubmit,
  draft,
}: CalendarEventFormProps) => {
  const userId = useAppSelector(currentUserIdSelector);
  const findEvent = useFindEvent();
  const {isSaving, save} = useSave(onSubmit, {draft});
  const [initialValues] = useState(() =>
    event ? createInitialValuesFromEvent(event) : createInitialValuesFromCurrentDate(currentDate),
  );
  const form = useDraftForm<CalendarEventFormValues>(draft, {
    schema: validationSchema,
    initialValues,
  });
  const [invited] = useState(() => getParticipants(event));
  const [participants, setParticipants] = useDraftState(draft, 'participants', invited);
  const [attachedSession, setAttachedSession] = useDraftState<SessionListEntry | null>(
    draft,
    'attachedSession',
    event?.content ?? null,
  );
  const [isSessionAwaited, setIsSessionAwaited] = useState(false);
  const attendees = participants.map(({Id}) => Id);

  const isUnchanged =
    !form.formState.isDirty &&
    attachedSession?.id === event?.content?.id &&
    comparePrimitiveArrays(
      attendees,
      invited.map(({Id}) => Id),
    );

  const submit = (values: CalendarEventFormValues) => {
    if (userId === undefined) {
      return;
    }
    // A session that this user may not see stays with the event.
    const hiddenSessionId = event?.content ? undefined : event?.contentId;
    const contentId = attachedSession?.id ?? hiddenSessionId;
    const body = {
      userId,
      ...getPeriod(values),
      title: values.title || null,
      description: values.description || null,
      attendees,
      transparency: CalendarEventTransparencyTypes[values.transparency],
      visibility: CalendarEventVisibilityTypes[values.visibility],
      type: event?.type ?? CalendarEventTypes.Event,
      ...(contentId && {contentId}),
    };
    if (event) {
      save(calendarRequests.editCalendarEventRequest({...body, eventId: event.id}));
    } else {
      const recurrence = createRecurrence(values);
      save(calendarRequests.addCalendarEventRequest({...body, recurrence}), () =>
        findEvent(userId, {...body, ...getFirstPeriod(values)}),
      );
    }
  };

  return (
    <CalendarEventFormComponent
      form={form}
      isNew={!event}
      participants={participants}
      onChangeParticipants={setParticipants}
      attachedSession={attachedSession}
      onChangeSession={setAttachedSession}
      onAwaitSession={setIsSessionAwaited}
      isSaving={isSaving || isSessionAwaited}
      isDisabled={Boolean(event) && isUnchanged}
      onSubmit={form.handleSubmit(submit, showFirstError)}
    />
  );
};
