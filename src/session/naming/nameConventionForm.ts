import {createFakeId} from '@/core/helpers/ids';
import type {ControlAnswer} from '@/core/records/answer';
import {
  ConditionTriggerType,
  ConditionType,
  ControlContentType,
  ControlType,
  type FormCondition,
  type FormControl,
  type FormControlOption,
} from '@/core/records/form';
import {formMapper, type ServerForm} from '@/forms/formMappers';
import {questionKinds} from '@/forms/widgets/questionKinds';

/** One answer's share of a session's name. */
export type ContentNamePart = {Answer: string; Question: string; Order: number};
export type SessionName = {contentNameParts: ContentNamePart[]; description: string};

export type NameConventionAnswer = {
  value: string;
  optionIds: number[];
  /** What it adds to the name. */
  description: string;
  formControlId: number;
  question: string;
};

export type AttachedBy = {
  /** The form and the question whose answer asked for this one; null for the tenant's own form. */
  formId: number | null;
  formControlId: number | null;
  /** Every form on the way from the tenant's own down to that one. */
  formPath: number[];
};

export type NameConventionForm = {
  /** Made here: the same form can stand in the list twice. */
  formId: number;
  controls: FormControl[];
  attachedBy: AttachedBy;
  /** One for each control, in the same order. */
  answers: (NameConventionAnswer | null)[];
};

export const formSNCMapper = (form: ServerForm, attachedBy: AttachedBy): NameConventionForm => {
  const controls = formMapper(form)
    .controls.filter(({type}) => questionKinds[type]?.isNaming)
    // Names are typed: nothing is scanned or measured for them.
    .map(control => ({...control, controlContentType: ControlContentType.Basic}));
  return {formId: createFakeId(), controls, attachedBy, answers: controls.map(() => null)};
};

export const answerSNCMapper = (
  {FormControlId, Label, Value, OptionId = []}: ControlAnswer,
  options: FormControlOption[] = [],
): NameConventionAnswer => {
  const chosen = OptionId.flatMap(id => options.find(({optionId}) => optionId === id) ?? []).map(
    ({value}) => value,
  );
  const isChoice = OptionId.length > 0;
  return {
    value: isChoice ? chosen.join(';') : (Value ?? ''),
    optionIds: OptionId,
    description: isChoice ? chosen.join('_') : (Value ?? ''),
    formControlId: FormControlId,
    question: Label,
  };
};

/** The further form that an answer asks for; 0 for none. */
export const getNextFormId = (
  {type}: FormControl,
  {value}: NameConventionAnswer,
  conditions: FormCondition[] = [],
): number => {
  const condition = value ? conditions.find(one => one.type === ConditionType.AttachForm) : null;
  const isMet =
    type === ControlType.Select ||
    (type === ControlType.Textbox &&
      condition?.triggerType === ConditionTriggerType.Equal &&
      condition.triggerValue === value);
  return (condition && isMet && Number(condition.solution)) || 0;
};

/** The name that the answers make; null until every question has one. */
export const composeName = (forms: NameConventionForm[]): SessionName | null => {
  const slots = forms.flatMap(({answers}) => answers);
  const answers = slots.filter(answer => answer !== null).filter(({value}) => value.trim() !== '');
  if (answers.length === 0 || answers.length < slots.length) {
    return null;
  }
  return {
    contentNameParts: answers.map(({value, question}, Order) => ({
      Answer: value,
      Question: question,
      Order,
    })),
    description: answers.map(({description}) => description).join('_'),
  };
};
