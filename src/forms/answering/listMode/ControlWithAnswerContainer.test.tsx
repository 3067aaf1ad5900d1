import {configureStore} from '@reduxjs/toolkit';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {ControlContentType, ControlType, type FormControl} from '@/core/records/form';
import {rootReducer} from '@/core/store/rootReducer';
import {createUnsentAnswers} from '../unsent/unsentAnswers';
import {ControlWithAnswerContainer, type QuestionSurroundings} from './ControlWithAnswerContainer';

let mockIsFocused = true;

jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({isFocused: () => mockIsFocused}),
}));
jest.mock('@/core/navigation/navigationService', () => ({}));
jest.mock('@/platform/permissions', () => ({permissions: {}}));

const control: FormControl = {
  controlId: 7,
  type: ControlType.Textbox,
  controlContentType: ControlContentType.Basic,
  label: 'Anything unsafe?',
  options: [],
  order: 1,
  info: null,
  conditions: [],
};

it.each([
  {value: 'damp', isFocused: true, unsent: ['damp'], complaints: 0},
  {value: 'damp', isFocused: false, unsent: [], complaints: 0},
  {value: '', isFocused: true, unsent: [], complaints: 1},
  {value: '', isFocused: false, unsent: [], complaints: 0},
])('a field with "$value" is left (screen in front: $isFocused)', expected => {
  mockIsFocused = expected.isFocused;
  const unsent = createUnsentAnswers([], () => {});
  const tellInvalid = jest.fn();
  const surroundings = {form: {}, unsent, hasPage: true, mayAnswer: true, tellInvalid};
  render(
    <Provider store={configureStore({reducer: rootReducer, middleware: () => [] as never})}>
      <ControlWithAnswerContainer
        control={control}
        answer={{value: expected.value, optionIds: []} as never}
        isControlOnReview={false}
        surroundings={surroundings as unknown as QuestionSurroundings}
      />
    </Provider>,
  );
  fireEvent(screen.getByPlaceholderText('Add your text here'), 'blur');
  expect(unsent.getAnswers().map(({Value}) => Value)).toEqual(expected.unsent);
  expect(tellInvalid).toHaveBeenCalledTimes(expected.complaints);
  unsent.forget();
});
