import {format} from 'date-fns/format';
import {memo, useState} from 'react';
import {readMoment} from '@/core/helpers/dates';
import {DateTimeInput} from '@/ui/components/inputs';
import {FormLabel} from './FormLabel';
import {answerByValue, type QuestionProps} from './question';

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
          transformValue={() =>
            chosen ? format(chosen, withTimePicker ? 'yyyy-MM-dd HH:mm' : 'yyyy-MM-dd') : ''
          }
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
