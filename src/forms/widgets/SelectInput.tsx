import {memo, useState} from 'react';
import type {FormControlOption} from '@/core/records/form';
import {Select, SelectText} from '@/ui/components/selects';
import {FormLabel} from './FormLabel';
import {answerByOptions, type QuestionProps} from './question';

const getKey = ({optionId}: FormControlOption) => String(optionId);
const getName = ({value}: FormControlOption) => String(value);

/** A question with one right answer out of a list that opens. */
export const SelectInput = memo(({answer, onChange, ...question}: QuestionProps) => {
  const {control, disabled} = question;
  const [chosenId, setChosenId] = useState(answer?.optionIds?.[0]);

  const choose = ({optionId, conditions}: FormControlOption) => {
    if (optionId) {
      setChosenId(optionId);
      onChange(answerByOptions(control, [optionId]), conditions);
    }
  };

  return (
    <FormLabel {...question}>
      <Select
        data={control.options}
        value={control.options.find(({optionId}) => optionId === chosenId)}
        keyExtractor={getKey}
        nameExtractor={getName}
        headerTitle={control.label}
        placeholder={control.placeholder || 'Choose'}
        isDisabled={disabled}
        isErrorMessageAvailable={false}
        areRowsLow
        renderItem={(option, isSelected) => (
          <SelectText isSelected={isSelected}>{getName(option)}</SelectText>
        )}
        onChange={choose}
      />
    </FormLabel>
  );
});
