import type {ReactNode} from 'react';
import type {BackupAnswer, ControlAnswer} from '@/core/records/answer';
import type {FormCondition, FormControl} from '@/core/records/form';

/** What every control takes that answers one question. */
export type QuestionProps = {
  control: FormControl;
  /** Where the control starts from. It shows another answer only when it is made anew. */
  answer?: Pick<BackupAnswer, 'value' | 'optionIds'> | null;
  disabled?: boolean;
  /** Locked until a review of the session ends. */
  isControlOnReview?: boolean;
  /** At the end of the label's line. */
  formLabelIcons?: ReactNode;
  /** `conditions`: those that the answer may fire. */
  onChange: (answer: ControlAnswer, conditions?: FormCondition[]) => void;
};

/** An answer by choice. With nothing ticked it has no options at all. */
export const answerByOptions = (
  {controlId, label}: FormControl,
  optionIds: number[],
): ControlAnswer => ({
  FormControlId: controlId,
  Label: label,
  ...(optionIds.length > 0 && {OptionId: optionIds}),
});

/** What a control starts from to show an answer that was given on it before. */
export const toStart = ({Value, OptionId = []}: ControlAnswer) => ({
  value: Value,
  optionIds: OptionId,
});

export const answerByValue = (
  {controlId, label}: FormControl,
  value: string | null,
): ControlAnswer => ({FormControlId: controlId, Label: label, Value: value});
