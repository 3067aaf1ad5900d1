/*
 * Drives the filter sheet through its container as a user would, by pressing rows and buttons, and
 * checks what reaches the screen's two callbacks. `isVisible` stays true throughout, so the rows
 * can still be read after a closing.
 */
import {fireEvent, render, screen} from '@testing-library/react-native';
import CheckboxModalFilterContainer from '.';

const onChange = jest.fn();
const onCloseModal = jest.fn();
beforeEach(() => jest.clearAllMocks());

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const show = (currentFilters: string[]) =>
  render(
    <CheckboxModalFilterContainer
      isVisible
      items={['New', 'Open', 'Closed']}
      currentFilters={currentFilters}
      onChange={onChange}
      onCloseModal={onCloseModal}
    />,
  );
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}));
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
/**
 * Gives the labels of the ticked rows in the order of `items`, not in the order of ticking.
 */
const ticked = () =>
  screen.queryAllByRole('checkbox', {checked: true}).map(box => box.props.accessibilityLabel);

// New values go to the end: Closed, Open becomes Closed, Open, New, and without Closed it is Open,
// New.
it('hands the kept values and then the new ones to the screen on "Apply"', () => {
  show(['Closed', 'Open']);
  tick('New');
  tick('Closed');
  press('Apply');
  expect(onChange).toHaveBeenCalledWith(['Open', 'New']);
  expect(onCloseModal).toHaveBeenCalledTimes(1);
});

it('takes back what was ticked when it closes without "Apply"', () => {
  show(['Open']);
  press('Select all');
  // This button exists only because "Select all" has just ticked all three items.
  press('Clear all');
  tick('New');
  press('Dismiss');
  expect(ticked()).toEqual(['Open']);
  expect(onChange).not.toHaveBeenCalled();
  expect(onCloseModal).toHaveBeenCalledTimes(1);
});

it('applies no empty filter', () => {
  show(['Open']);
  // Unticks the only value, which disables "Apply".
  tick('Open');
  press('Apply');
  expect(onChange).not.toHaveBeenCalled();
});
