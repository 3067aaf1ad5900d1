import type {AnswerInfo, ControlAnswer} from '@/core/records/answer';
import type {ContentForm, FormControl} from '@/core/records/form';
import {questionKinds} from '@/forms/widgets/questionKinds';

/** A text has to say something; of any other kind each choice is an answer, also to tick nothing. */
export const isAnswered = ({Value}: ControlAnswer): boolean => Value !== '' && Value !== null;

const getValueText = ({options, type}: FormControl, {OptionId, Value}: ControlAnswer) =>
  OptionId
    ? options
        .filter(({optionId}) => OptionId.includes(optionId))
        .map(({value}) => value)
        .join(', ')
    : (questionKinds[type]?.writeValue?.(Value) ?? Value);

/** What the list of failed uploads tells of an answer. */
export const describeAnswer = (
  form: ContentForm,
  control: FormControl,
  answer: ControlAnswer,
  selectedTabs: readonly number[] = [],
): AnswerInfo => {
  const tabs = form.tabspanels.flatMap(panel => panel.tabs);
  return {
    formName: form.formName,
    label: control.label,
    value: getValueText(control, answer),
    tab: selectedTabs
      .flatMap(id => tabs.find(({tabId}) => tabId === id)?.tabName ?? [])
      .join(' > '),
  };
};
