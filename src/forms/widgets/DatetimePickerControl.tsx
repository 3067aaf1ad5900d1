import {memo, useState} from 'react';
import {createTimeWriter, readMoment} from '@/core/helpers/dates';
import {DateTimeInput} from '@/ui/components/inputs';
import {FormLabel} from './FormLabel';
import {answerByValue, type QuestionProps} from './question';

export const writeDay = createTimeWriter('yyyy-MM-dd');
export const writeMoment = createTimeWriter('yyyy-MM-dd HH:mm');

/** In UTC and to the second: "2025-03-07T16:05:00Z". */
const toAnswerValue = (date: Date) => date.toISOString().replace(/\.\d+/, '');

type DatetimePickerControlProps = QuestionProps & {withTimePicker?: boolean};

/** A question that is answered by a day, or by a moment. */
export const DatetimePickerControl = memo(
  ({answer, withTimePicker, onChange, ...question}: DatetimePickerControlProps) => {
    const {control, disabled} = question;
    const [chosen, setChosen] = useState(() => readMoment(answer?.value));
    return (
      <FormLabel {...question}>
        <DateTimeInput
          date={chosen?.toISOString()}
          transformValue={withTimePicker ? writeMoment : writeDay}
          headerTitle={control.label}
          withTimePicker={withTimePicker}
          disabled={disabled}
          changeDate={date => {
            setChosen(date);
            onChange(answerByValue(control, toAnswerValue(date)));
          }}
        />
      </FormLabel>
    );
  },
);
