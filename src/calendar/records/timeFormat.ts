import {uses24HourClock} from '@/platform/hourClock';

/** As the phone shows times: "17:05" or "05:05 PM". */
export const TIME_FORMAT = uses24HourClock() ? 'HH:mm' : 'hh:mm a';

export const DATE_FORMAT = 'MMM dd, yyyy';
