import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {ScrollView} from 'react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {TimeChoice} from './TimeChoice';

const ROW_HEIGHT = 48;

const Choice = () => {
  const [date, setDate] = useState(new Date(2025, 0, 31, 9, 5));
  return <TimeChoice date={date} minuteInterval={5} onChange={setDate} />;
};

const chosen = () =>
  ['Hours', 'Minutes'].map(label => screen.getByLabelText(label).props['aria-valuenow']);

it('chooses what the user turns to the middle, and nothing that the list itself passes', async () => {
  render(<Choice />, {wrapper: createOfflineTestStore().wrapper});
  const [hours, minutes] = screen.UNSAFE_getAllByType(ScrollView);
  const pass = (wheel: typeof hours, row: number) =>
    fireEvent(wheel, 'scroll', {nativeEvent: {contentOffset: {y: row * ROW_HEIGHT}}});

  pass(hours, 3);
  expect(chosen()).toEqual([9, 5]);

  fireEvent(hours, 'scrollBeginDrag');
  fireEvent(minutes, 'scrollBeginDrag');
  act(() => {
    pass(hours, 14.2);
    pass(minutes, 5.8);
  });
  expect(chosen()).toEqual([14, 30]);
  pass(hours, 24.6);
  expect(chosen()).toEqual([14, 30]);

  fireEvent.press(screen.getByText('12'));
  pass(hours, 13);
  expect(chosen()).toEqual([12, 30]);
});
