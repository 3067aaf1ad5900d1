import {NavigationContext, useIsFocused} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {Modal} from './Modal';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(),
}));

/** One finger that has moved down from the top by `distance`, as the phone reports it. */
const fingerAt = (distance: number, time: number) => {
  const finger = {
    touchActive: true,
    startPageX: 0,
    startPageY: 0,
    previousPageX: 0,
    previousPageY: 0,
    currentPageX: 0,
    currentPageY: distance,
    currentTimeStamp: time,
  };
  const touchHistory = {
    touchBank: [finger],
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
  };
  return {nativeEvent: {touches: [{}]}, touchHistory, persist: () => undefined};
};

it('springs back after a short pull and closes after a long one', () => {
  jest.useFakeTimers();
  const onSwipeComplete = jest.fn();
  render(
    <Modal isVisible placement="bottom" swipeDirection="down" onSwipeComplete={onSwipeComplete}>
      <Text>Sheet</Text>
    </Modal>,
  );
  const pull = (distance: number, start: number) => {
    act(() => jest.advanceTimersByTime(1000));
    const {props} = screen.UNSAFE_root.find(
      ({type, props}) => typeof type === 'string' && props.onMoveShouldSetResponder,
    );
    act(() => {
      props.onResponderGrant(fingerAt(0, start));
      props.onResponderMove(fingerAt(distance, start + 500));
      props.onResponderRelease(fingerAt(distance, start + 900));
    });
  };
  pull(50, 1);
  expect(onSwipeComplete).not.toHaveBeenCalled();
  pull(150, 2000);
  expect(onSwipeComplete).toHaveBeenCalledTimes(1);
});

it.each([
  ['closed there', [{isFocused: false}, {isFocused: false, isVisible: false}]],
  ['closed after its return', [{isFocused: false}, {}, {isVisible: false}]],
  ['removed there', [{isFocused: false}]],
])('a sheet that stays away behind another screen says once that it has gone: %s', (_, steps) => {
  jest.useFakeTimers();
  const onModalHide = jest.fn();
  const show = ({isVisible = true, isFocused = true}) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    return (
      <NavigationContext value={{} as never}>
        <Modal isVisible={isVisible} onModalHide={onModalHide}>
          <Text>Sheet</Text>
        </Modal>
      </NavigationContext>
    );
  };
  const {rerender, unmount} = render(show({}));
  for (const step of steps) {
    expect(onModalHide).not.toHaveBeenCalled();
    rerender(show(step));
    act(() => jest.advanceTimersByTime(1000)); // it slides out
    act(() => jest.advanceTimersByTime(1000)); // the system's window goes
    expect(Boolean(screen.queryByText('Sheet'))).toBe(Object.keys(step).length === 0);
  }
  unmount();
  expect(onModalHide).toHaveBeenCalledTimes(1);
});
