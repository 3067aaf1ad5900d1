import {runInThisContext} from 'node:vm';

// A test has only a copy of the settings, which moves no clock.
const {env} = runInThisContext('process') as NodeJS.Process;
const {timeZone: ownZone} = new Intl.DateTimeFormat().resolvedOptions();

/** Moves a test to another time zone, and without one back to its own. */
export const setTimeZone = (zone = ownZone) => {
  env.TZ = zone;
};
