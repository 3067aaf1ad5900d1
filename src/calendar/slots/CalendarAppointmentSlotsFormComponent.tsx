import type {UseFormReturn} from 'react-hook-form';
import {FormikInput} from '@/ui/components/inputs';
import {FormPage} from '@/ui/components/layout/FormPage';
import {CountField} from '../form/CountField';
import {DescriptionField} from '../form/DescriptionField';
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
