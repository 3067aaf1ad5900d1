/** Whether the user reads times as "17:05", not as "05:05 PM". */
export type Uses24HourClock = () => boolean;
