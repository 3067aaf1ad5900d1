import {useEffect, useRef} from 'react';
import type {UseFormReturn} from 'react-hook-form';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import {FormikDateTimeInput, FormikInput, FormikSelect} from '@/ui/components/inputs';
import {FormPage} from '@/ui/components/layout/FormPage';
import {CalendarAttachSessionContainer} from '../attachSession/CalendarAttachSessionContainer';
import {
  CalendarAttachParticipantContainer,
  type Participant,
} from '../attendees/CalendarAttachParticipantContainer';
import {comparePrimitiveArrays} from '../attendees/comparePrimitiveArrays';
import {CountField} from '../form/CountField';
import {DescriptionField} from '../form/DescriptionField';
import {showDate, TimesFields} from '../form/TimesFields';
import {
  CalendarEventEndTypes,
  CalendarEventRepeatTypes,
  CalendarEventTransparencyTypes,
  CalendarEventVisibilityTypes,
  WeekDays,
} from '../records/calendarCodes';
import {type CalendarEventFormValues, getWeekDay} from './eventFormValues';

type Form = {form: UseFormReturn<CalendarEventFormValues>};

type CalendarEventFormComponentProps = Form & {
  isNew: boolean;
  participants: Participant[];
  onChangeParticipants: (participants: Participant[]) => void;
  attachedSession: SessionListEntry | null;
  onChangeSession: (session: SessionListEntry | null) => void;
  onAwaitSession: (isAwaited: boolean) => void;
  isSaving: boolean;
  isDisabled: boolean;
  onSubmit: () => void;
};

/** The names of a numeric enumeration. */
const getNames = (codes: object) => Object.keys(codes).filter(name => Number.isNaN(Number(name)));

/** A weekly event takes place on the weekday on which it begins, until the user chooses others. */
const useOwnWeekDay = (form: Form['form']) => {
  const weekDay = getWeekDay(form.watch('startDate'));
  const lastWeekDay = useRef(weekDay);
  useEffect(() => {
    if (comparePrimitiveArrays(form.getValues('week'), [lastWeekDay.current])) {
      form.setValue('week', [weekDay]);
    }
    lastWeekDay.current = weekDay;
  }, [form, weekDay]);
};

const RepetitionFields = ({form}: Form) => {
  const [repeat, end] = form.watch(['repeat', 'end']);
  useOwnWeekDay(form);
  return (
    <>
      <FormikSelect
        formikProps={form}
        name="repeat"
        label="Repeat"
        data={Object.values(CalendarEventRepeatTypes)}
      />
      {repeat === CalendarEventRepeatTypes.Weekly && (
        <FormikSelect
          formikProps={form}
          name="week"
          label="Week"
          type="multiple"
          data={Object.values(WeekDays)}
        />
      )}
      {repeat !== CalendarEventRepeatTypes.Never && (
        <>
          <FormikSelect
            formikProps={form}
            name="end"
            label="End"
            data={Object.values(CalendarEventEndTypes)}
          />
          {end === CalendarEventEndTypes.After && (
            <CountField form={form} name="events" label="Events" />
          )}
          {end === CalendarEventEndTypes.Date && (
            <FormikDateTimeInput
              formikProps={form}
              name="endRepeatDate"
              label="End Date"
              headerTitle="End Date"
              transformValue={showDate}
            />
          )}
        </>
      )}
    </>
  );
};

export const CalendarEventFormComponent = ({
  form,
  isNew,
  participants,
  onChangeParticipants,
  attachedSession,
  onChangeSession,
  onAwaitSession,
  isSaving,
  isDisabled,
  onSubmit,
}: CalendarEventFormComponentProps) => (
  <FormPage
    buttonTitle={isNew ? 'Create Event' : 'Edit Event'}
    onSubmit={onSubmit}
    isSaving={isSaving}
    isDisabled={isDisabled}
  >
    <FormikInput formikProps={form} name="title" label="Title" />
    <DescriptionField form={form} />
    <FormikSelect
      formikProps={form}
      name="visibility"
      label="Visibility"
      data={getNames(CalendarEventVisibilityTypes)}
    />
    <FormikSelect
      formikProps={form}
      name="transparency"
      label="Availability"
      data={getNames(CalendarEventTransparencyTypes)}
    />
    <TimesFields form={form} />
    {isNew && <RepetitionFields form={form} />}
    <CalendarAttachParticipantContainer
      currentParticipants={participants}
      onChangeParticipants={onChangeParticipants}
    />
    <CalendarAttachSessionContainer
      currentSession={attachedSession}
      participantIds={participants.map(({Id}) => Id)}
      onChangeSession={onChangeSession}
      onAwaitSession={onAwaitSession}
    />
  </FormPage>
);
