import {configureStore} from '@reduxjs/toolkit';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import type {BackupAnswer, ControlAnswer} from '@/core/records/answer';
import {ControlContentType, ControlType, type FormControl} from '@/core/records/form';
import {rootReducer} from '@/core/store/rootReducer';
import {QuestionControl} from './QuestionControl';

jest.mock('@/platform/permissions', () => ({permissions: {}}));

const question: FormControl = {
  controlId: 7,
  type: ControlType.CheckboxList,
  controlContentType: ControlContentType.Basic,
  label: 'What is broken?',
  options: ['Tiles', 'Gutter', 'Chimney'].map((value, order) => ({
    optionId: order + 1,
    order,
    value,
    conditions: [],
  })),
  order: 1,
  info: null,
  conditions: [],
};

type Stored = Pick<BackupAnswer, 'value' | 'optionIds'>;

const show = (control: Partial<FormControl>, answer?: Stored, submitOnChange = true) => {
  const answers: ControlAnswer[] = [];
  render(
    <Provider store={configureStore({reducer: rootReducer, middleware: () => [] as never})}>
      <QuestionControl
        control={{...question, ...control}}
        answer={answer}
        submitOnChange={submitOnChange}
        onChange={given => answers.push(given)}
      />
    </Provider>,
  );
  return answers;
};

const ids = {FormControlId: 7, Label: 'What is broken?'};

it.each([
  {why: 'in the order of the options', presses: ['Chimney', 'Tiles'], OptionId: [1, 3]},
  {why: 'with the stored ticks', stored: [2], presses: ['Tiles'], OptionId: [1, 2]},
  {why: 'without an option that is gone', stored: [9], presses: ['Tiles'], OptionId: [1]},
  {why: 'without any, when the last tick goes', stored: [2], presses: ['Gutter']},
])('check boxes answer $why', ({stored, presses, OptionId}) => {
  const answers = show({}, stored && {optionIds: stored});
  for (const name of presses) {
    fireEvent.press(screen.getByLabelText(name));
  }
  expect(answers.at(-1)).toStrictEqual(OptionId ? {...ids, OptionId} : ids);
});

it('a text counts with every letter, or when the field is left', () => {
  const atOnce = show({type: ControlType.Textbox, placeholder: 'Part'}, {optionIds: []});
  fireEvent.changeText(screen.getByPlaceholderText('Part'), 'Ridge');
  expect(atOnce).toEqual([{...ids, Value: 'Ridge'}]);
  screen.unmount();

  const later = show({type: ControlType.Textbox}, {value: 'Ridge', optionIds: []}, false);
  const text = screen.getByDisplayValue('Ridge');
  fireEvent.changeText(text, 'Ridge tile');
  expect(later).toEqual([]);
  fireEvent(text, 'blur');
  expect(later).toEqual([{...ids, Value: 'Ridge tile'}]);
});

it('a temperature can only be read, and only a code can be scanned', () => {
  const contentTypes = [ControlContentType.Temprerature, ControlContentType.QRCode];
  const seen = contentTypes.map(controlContentType => {
    show({type: ControlType.Textbox, controlContentType}, {value: '21', optionIds: []});
    const {editable} = screen.getByDisplayValue('21').props;
    const isScannable = screen.queryByLabelText('Scan a code') !== null;
    screen.unmount();
    return {editable, isScannable};
  });
  expect(seen).toEqual([
    {editable: false, isScannable: false},
    {editable: true, isScannable: true},
  ]);
});
