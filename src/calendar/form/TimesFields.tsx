import {format} from 'date-fns/format';
import type {FieldPath, FieldValues, UseFormReturn} from 'react-hook-form';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {FormikDateTimeInput} from '@/ui/components/inputs';
import {DATE_FORMAT, TIME_FORMAT} from '../records/timeFormat';
import type {EventTimes} from './eventTimes';

const createWriter = (pattern: string) => (date: string) =>
  date ? format(new Date(date), pattern) : '';
export const showDate = createWriter(DATE_FORMAT);
const showTime = createWriter(TIME_FORMAT);

/** What a day and a time of day take on one line. Where there is no room for both, each has its own. */
const DAY_WIDTH = 160;
const TIME_WIDTH = 130;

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
  const {fontScale} = useWindowDimensions();
  const day = (name: keyof EventTimes, label: string) => (
    <View style={[styles.day, {flexBasis: DAY_WIDTH * fontScale}]}>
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
    <View style={[styles.time, {flexBasis: TIME_WIDTH * fontScale}]}>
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
  row: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 8},
  day: {flexGrow: 5, flexShrink: 1},
  time: {flexGrow: 4, flexShrink: 1},
});
