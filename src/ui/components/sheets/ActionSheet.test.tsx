import {NavigationContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {ActionSheet, ActionSheetItem, ActionSheetModal, ActionSheetModalItem} from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Lets the sheet finish its way in or out, and the system take its window away. */
const settle = () => {
  act(() => jest.advanceTimersByTime(1000));
  act(() => jest.advanceTimersByTime(1000));
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));

const openMenu = (onPress: () => void, autoClose?: boolean) => {
  render(
    <ActionSheet sheetHeaderTitle="Folder">
      <ActionSheetItem title="Rename" onPress={onPress} autoClose={autoClose} />
    </ActionSheet>,
  );
  press('Menu');
  settle();
};

it('runs the chosen action once, after the sheet has gone', () => {
  const rename = jest.fn(() => expect(screen.queryByText('Rename')).toBeNull());
  openMenu(rename, true);
  press('Rename');
  expect(rename).not.toHaveBeenCalled();
  settle();
  expect(rename).toHaveBeenCalledTimes(1);

  press('Menu');
  settle();
  press('Dismiss');
  settle();
  expect(rename).toHaveBeenCalledTimes(1);
});

it('runs an action that keeps the sheet open at once', () => {
  const rename = jest.fn();
  openMenu(rename);
  press('Rename');
  expect(rename).toHaveBeenCalledTimes(1);
  settle();
  expect(screen.getByText('Rename')).toBeTruthy();
});

it('runs the chosen action also when its screen takes the sheet away at once', () => {
  const remove = jest.fn();
  const screenInFront = {isFocused: () => true, addListener: () => () => undefined};
  const {unmount} = render(
    <NavigationContext value={screenInFront as never}>
      <ActionSheetModal isVisible closeActionSheetModal={() => unmount()}>
        <ActionSheetModalItem title="Remove" onPress={remove} />
      </ActionSheetModal>
    </NavigationContext>,
  );
  settle();
  press('Remove');
  settle();
  expect(remove).toHaveBeenCalledTimes(1);
});

it('offers no menu without entries', () => {
  render(<ActionSheet>{false}</ActionSheet>);
  expect(screen.queryByRole('button')).toBeNull();
});
