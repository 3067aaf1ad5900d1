import {ControlType} from '@/core/records/form';
import {CheckboxList} from './CheckboxList';
import {DatetimePickerControl} from './DatetimePickerControl';
import type {QuestionProps} from './question';
import {Radiobuttons} from './Radiobuttons';
import {SelectInput} from './SelectInput';
import {Textbox, type TextboxProps} from './Textbox';

/** What answers a question of its kind; nothing for a kind that this app doesn't know. */
export const QuestionControl = ({
  submitOnChange,
  onChangeText,
  ...question
}: QuestionProps & Pick<TextboxProps, 'submitOnChange' | 'onChangeText'>) => {
  const text = {submitOnChange, onChangeText};
  switch (question.control.type) {
    case ControlType.Textbox:
      return <Textbox {...question} {...text} />;
    case ControlType.Textarea:
      return <Textbox {...question} {...text} multiline />;
    case ControlType.CheckboxList:
      return <CheckboxList {...question} />;
    case ControlType.Radiobuttons:
      return <Radiobuttons {...question} />;
    case ControlType.Select:
      return <SelectInput {...question} />;
    case ControlType.Date:
      return <DatetimePickerControl {...question} />;
    case ControlType.DateTime:
      return <DatetimePickerControl {...question} withTimePicker />;
    default:
      return null;
  }
};
