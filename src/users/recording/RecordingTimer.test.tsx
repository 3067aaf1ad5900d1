/*
 * Drives the timer through a real store and a fake clock, from joining the call to closing it.
 * Each step relies on the clock and state left by the one before, so their order matters.
 */
import {act, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {remoteRecordingChanged} from '@/core/actions/recordingActions';
import {closeSessionSuccess, joinSessionConference} from '@/core/actions/sessionActions';
import {startStore} from '@/testing/startStore';
import {RecordingTimer} from './RecordingTimer';

// In milliseconds, which makes 1,000,000 in the seconds that StartDate uses.
beforeEach(() => jest.useFakeTimers({now: 1_000_000_000}));
afterEach(() => jest.useRealTimers());

it('counts from the start of the recording, and is gone with it or with the call', () => {
  const store = startStore();
  store.dispatch(joinSessionConference());
  render(
    <Provider store={store}>
      <RecordingTimer />
    </Provider>,
  );
  const tell = (State: string, secondsAgo: number) =>
    act(() => {
      const recordingStatus = {State, StartDate: 1_000_000 - secondsAgo};
      store.dispatch(remoteRecordingChanged({userId: 7, recordingStatus}));
    });
  const shown = () => screen.queryByText(/^Rec /)?.props.children.join('');
  expect(shown()).toBeUndefined();
  tell('PROCESSING', 100);
  expect(shown()).toBe('Rec 01:40');
  // The count goes from 100 to 101 and must stay there when a newer start is told.
  act(() => jest.advanceTimersByTime(1000));
  tell('PROCESSING', 0);
  expect(shown()).toBe('Rec 01:41');
  tell('PAUSE', 0);
  expect(shown()).toBeUndefined();
  // The clock is one second further by now, so 3661 becomes 3662 seconds, or 1:01:02.
  tell('PROCESSING', 3661);
  expect(shown()).toBe('Rec 1:01:02');
  act(() => void store.dispatch(closeSessionSuccess()));
  expect(shown()).toBeUndefined();
});
