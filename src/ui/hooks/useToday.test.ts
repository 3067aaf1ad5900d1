/*
 * Starts two minutes before midnight and lets three one-minute checks pass, so the clock stands at
 * 00:01 when the hook must give the next day.
 */
import {act, renderHook} from '@testing-library/react-native';
import {useToday} from './useToday';

it('knows the new day soon after midnight', () => {
  jest.useFakeTimers({now: new Date(2026, 2, 8, 23, 58)});
  const {result, unmount} = renderHook(useToday);
  expect(new Date(result.current)).toEqual(new Date(2026, 2, 8));
  act(() => jest.advanceTimersByTime(3 * 60_000));
  expect(new Date(result.current)).toEqual(new Date(2026, 2, 9));
  unmount();
  jest.useRealTimers();
});
