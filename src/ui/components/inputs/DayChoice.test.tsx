import {fireEvent, render} from '@testing-library/react-native';
import {setTimeZone} from '@/testing/setTimeZone';
import DayChoice from './DayChoice';

jest.mock('@/platform/weekStart', () => ({getWeekStart: () => 1}));

// As an iPhone does: what stands behind "GMT+" counts as minutes.
const {formatToParts} = Intl.DateTimeFormat.prototype;
jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts').mockImplementation(function (
  this: Intl.DateTimeFormat,
  date,
) {
  return [...formatToParts.call(this, date), {type: 'minute', value: '1'}];
});

afterAll(() => setTimeZone());

// One after the other, as on a journey: the calendar of each must know of the new place.
it.each(['Europe/Berlin', 'America/New_York', 'Pacific/Auckland'])(
  'gives the day that is pressed in %s',
  timeZone => {
    setTimeZone(timeZone);
    const onChange = jest.fn();
    const late = new Date(2026, 2, 1, 23, 30);
    const {getByText} = render(<DayChoice date={late} language="en" onChange={onChange} />);
    fireEvent.press(getByText('18'));
    expect(onChange).toHaveBeenLastCalledWith(new Date(2026, 2, 18, 23, 30));
  },
);
