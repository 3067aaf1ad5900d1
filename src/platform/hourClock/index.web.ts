import type {Uses24HourClock} from './types';

/** Browsers know no such setting, but how times are written in the user's language. */
export const uses24HourClock: Uses24HourClock = () =>
  !new Intl.DateTimeFormat(navigator.language, {hour: 'numeric'}).resolvedOptions().hour12;
