import type {SubscribedCalendar} from '../records/calendarRecords';

type Search = {calendars: SubscribedCalendar[]; userId?: number; searchText: string};

/** The user's own calendar, and those of others whose owner's name or address holds the text. */
export const findCalendars = ({calendars, userId, searchText}: Search) => {
  const text = searchText.trim().toLowerCase();
  const isOwn = ({calendarOwnerId}: SubscribedCalendar) => calendarOwnerId === userId;
  return {
    ownCalendar: calendars.find(isOwn),
    otherCalendars: calendars.filter(
      calendar =>
        !isOwn(calendar) &&
        [calendar.calendarOwnerName, calendar.calendarOwnerEmail].some(words =>
          words?.toLowerCase().includes(text),
        ),
    ),
  };
};
