import type {UseFormReturn} from 'react-hook-form';
import {FormikInput} from '@/ui/components/inputs';
import {CountField} from '../form/CountField';
import {DescriptionField} from '../form/DescriptionField';
import {FormPage} from '../form/FormPage';
import {TimesFields} from '../form/TimesFields';
import type {AppointmentSlotsFormValues} from './slotsFormValues';

type CalendarAppointmentSlotsFormComponentProps = {
  form: UseFormReturn<AppointmentSlotsFormValues>;
  buttonTitle: string;
  isSaving: boolean;
  isDisabled: boolean;
  onSubmit: () => void;
};

export const CalendarAppointmentSlotsFormComponent = ({
  form,
  ...page
}: CalendarAppointmentSlotsFormComponentProps) => (
  <FormPage {...page}>
    <FormikInput formikProps={form} name="title" label="Title" />
    <DescriptionField form={form} />
    <TimesFields form={form} />
    <CountField form={form} name="interval" label="Interval" />
  </FormPage>
);
