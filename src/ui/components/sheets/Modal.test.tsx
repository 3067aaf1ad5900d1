import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {Modal} from './Modal';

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
