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
  const field = (name: keyof EventTimes) => ({
    formikProps: form,
    name: name as FieldPath<Values>,
    disabled,
  });
  return (
    <>
      <View style={styles.row}>
        <View style={styles.day}>
          <FormikDateTimeInput
            {...field('startDate')}
            label="Start"
            headerTitle="Start date"
            transformValue={showDate}
          />
        </View>
        <View style={styles.time}>
          <FormikDateTimeInput
            {...field('startTime')}
            mode="time"
            headerTitle="Start time"
            transformValue={showTime}
          />
        </View>
      </View>
      <View style={styles.row}>
        <View style={styles.day}>
          <FormikDateTimeInput
            {...field('endDate')}
            label="End"
            headerTitle="End date"
            transformValue={showDate}
          />
        </View>
        <View style={styles.time}>
          <FormikDateTimeInput
            {...field('endTime')}
            mode="time"
            headerTitle="End time"
            transformValue={showTime}
          />
        </View>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  // A field without a label is lower by half of one: both stand on one line.
  row: {flexDirection: 'row', alignItems: 'flex-end', gap: 10},
  day: {flex: 3},
  time: {flex: 2},
});
