import {memo, useState} from 'react';
import {FormLabel} from './FormLabel';
import {OptionRow} from './OptionRow';
import {answerByOptions, type QuestionProps} from './question';

/** A question with one right answer, all of them in sight. */
export const Radiobuttons = memo(({answer, onChange, ...question}: QuestionProps) => {
  const {control, disabled} = question;
  const [chosenId, setChosenId] = useState(answer?.optionIds?.[0]);
  return (
    <FormLabel {...question} role="radiogroup">
      {control.options.map(({optionId, value, conditions}) => (
        <OptionRow
          key={optionId}
          role="radio"
          title={String(value)}
          isChosen={optionId === chosenId}
          disabled={disabled}
          onPress={() => {
            setChosenId(optionId);
            onChange(answerByOptions(control, [optionId]), conditions);
          }}
        />
      ))}
    </FormLabel>
  );
});
