import {writeFullTime} from './dates';

it("writes moments of the service in the phone's time, and nothing for what is no moment", () => {
  const moment = new Date(2024, 0, 5, 14, 5).toISOString();
  for (const told of [moment, moment.replace('Z', '')]) {
    expect(writeFullTime(told)).toBe('Fr 14:05, January 5, 2024');
  }
  expect(writeFullTime('soon')).toBe('');
});
