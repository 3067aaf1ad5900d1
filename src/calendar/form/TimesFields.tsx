import {format} from 'date-fns/format';
import type {FieldPath, FieldValues, UseFormReturn} from 'react-hook-form';
import {StyleSheet, View} from 'react-native';
import {FormikDateTimeInput} from '@/ui/components/inputs';
import {DATE_FORMAT, TIME_FORMAT} from '../records/timeFormat';
import type {EventTimes} from './eventTimes';

const createWriter = (pattern: string) => (date: string) =>
  date ? format(new Date(date), pattern) : '';
export const showDate = createWriter(DATE_FORMAT);
const showTime = createWriter(TIME_FORMAT);

type TimesFieldsProps<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  /** The times are given, and only shown. */
  disabled?: boolean;
};

/** When it begins and when it ends: each a day and a time of day. */
export const TimesFields = <Values extends EventTimes>({
  form,
  disabled,
}: TimesFieldsProps<Values>) => {
  const day = (name: keyof EventTimes, label: string) => (
    <View style={styles.day}>
      <FormikDateTimeInput
        formikProps={form}
        name={name as FieldPath<Values>}
        disabled={disabled}
        label={label}
        headerTitle={label}
        transformValue={showDate}
      />
    </View>
  );
  const time = (name: keyof EventTimes, label: string) => (
    <View style={styles.time}>
      <FormikDateTimeInput
        formikProps={form}
        name={name as FieldPath<Values>}
        disabled={disabled}
        mode="time"
        label={label}
        headerTitle={label}
        transformValue={showTime}
      />
    </View>
  );
  return (
    <>
      <View style={styles.row}>
        {day('startDate', 'Start')}
        {time('startTime', 'Start time')}
      </View>
      <View style={styles.row}>
        {day('endDate', 'End')}
        {time('endTime', 'End time')}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 8},
  day: {flex: 5},
  time: {flex: 4},
});
