import {runInThisContext} from 'node:vm';
import {fireEvent, render} from '@testing-library/react-native';
import DayChoice from './DayChoice';

jest.mock('@/platform/weekStart', () => ({getWeekStart: () => 1}));

// A test has only a copy of the settings, which moves no clock.
const {env} = runInThisContext('process') as NodeJS.Process;
const {timeZone: ownZone} = new Intl.DateTimeFormat().resolvedOptions();

afterAll(() => {
  env.TZ = ownZone;
});

// One after the other, as on a journey: the calendar of each must know of the new place.
it.each(['Europe/Berlin', 'America/New_York', 'Pacific/Auckland'])(
  'gives the day that is pressed in %s',
  timeZone => {
    env.TZ = timeZone;
    const onChange = jest.fn();
    const late = new Date(2026, 2, 1, 23, 30);
    const {getByText} = render(<DayChoice date={late} language="en" onChange={onChange} />);
    fireEvent.press(getByText('18'));
    expect(onChange).toHaveBeenLastCalledWith(new Date(2026, 2, 18, 23, 30));
  },
);
