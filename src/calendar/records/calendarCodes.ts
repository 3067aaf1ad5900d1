export enum CalendarEventTypes {
  Event = 0,
  /** A booked slot. */
  Appointment = 1,
  /** A period cut into slots that others can book. */
  AppointmentSlot = 2,
}

export enum CalendarEventVisibilityTypes {
  Public = 0,
  Private = 1,
}

export enum CalendarEventTransparencyTypes {
  Busy = 0,
  Free = 1,
}

/** What the user does to the shown calendars, as the service knows it. */
export enum CalendarModeTypes {
  Uncheck = 0,
  Check = 1,
  CheckOnly = 2,
}

/** An attendee's answer to the invitation. */
export enum AttendeeStatusTypes {
  Pending = 0,
  Declined = 1,
  Accepted = 2,
}

/** So many events come in one answer. */
export const NUMBER_OF_EVENTS_TO_TAKE = 500;

// The choices of a form, by the words that it shows

export enum CalendarEventRepeatTypes {
  Never = 'Never',
  Daily = 'Daily',
  Weekly = 'Weekly',
  Monthly = 'Monthly',
  Yearly = 'Yearly',
}

export enum CalendarEventEndTypes {
  Never = 'Never',
  After = 'After',
  Date = 'Date',
}

export enum WeekDays {
  Monday = 'Monday',
  Tuesday = 'Tuesday',
  Wednesday = 'Wednesday',
  Thursday = 'Thursday',
  Friday = 'Friday',
  Saturday = 'Saturday',
  Sunday = 'Sunday',
}
