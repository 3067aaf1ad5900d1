import type {ComponentType} from 'react';
import {ControlType} from '@/core/records/form';
import {CheckboxList} from './CheckboxList';
import {DatetimePickerControl, writeDay, writeMoment} from './DatetimePickerControl';
import type {QuestionProps} from './question';
import {Radiobuttons} from './Radiobuttons';
import {SelectInput} from './SelectInput';
import {Textbox, type TextboxProps} from './Textbox';

export type QuestionControlProps = QuestionProps &
  Pick<TextboxProps, 'submitOnChange' | 'onChangeText'>;

type QuestionKind = {
  /** What answers it. */
  Control: ComponentType<QuestionControlProps>;
  /** How its answer reads, where that isn't the text that the service keeps. */
  writeValue?: (value?: string | null) => string;
  /** The name of a session can be made of its answers. */
  isNaming?: boolean;
};

/** By `ControlType`. A kind that this app doesn't know can't be answered. */
export const questionKinds: Readonly<Record<number, QuestionKind | undefined>> = {
  [ControlType.Textbox]: {Control: Textbox, isNaming: true},
  [ControlType.Textarea]: {Control: props => <Textbox {...props} multiline />},
  [ControlType.CheckboxList]: {Control: CheckboxList, isNaming: true},
  [ControlType.Radiobuttons]: {Control: Radiobuttons},
  [ControlType.Select]: {Control: SelectInput, isNaming: true},
  [ControlType.Date]: {Control: DatetimePickerControl, writeValue: writeDay},
  [ControlType.DateTime]: {
    Control: props => <DatetimePickerControl {...props} withTimePicker />,
    writeValue: writeMoment,
  },
} satisfies Record<(typeof ControlType)[keyof typeof ControlType], QuestionKind>;
