import {memo, useState} from 'react';
import {FormLabel} from './FormLabel';
import {OptionRow} from './OptionRow';
import {answerByOptions, type QuestionProps} from './question';

/** A question with several right answers. */
export const CheckboxList = memo(({answer, onChange, ...question}: QuestionProps) => {
  const {control, disabled} = question;
  const [ticked, setTicked] = useState<readonly number[]>(answer?.optionIds ?? []);

  const toggle = (toggledId: number) => {
    const isTicked = (id: number) => ticked.includes(id) !== (id === toggledId);
    // An option that the question no longer has goes with the first tap.
    const nowTicked = control.options.map(({optionId}) => optionId).filter(isTicked);
    setTicked(nowTicked);
    onChange(answerByOptions(control, nowTicked));
  };

  return (
    <FormLabel {...question}>
      {control.options.map(({optionId, value}) => (
        <OptionRow
          key={optionId}
          role="checkbox"
          title={String(value)}
          isChosen={ticked.includes(optionId)}
          disabled={disabled}
          onPress={() => toggle(optionId)}
        />
      ))}
    </FormLabel>
  );
});
