const MONTH = 31 * 24 * 3_600_000;

/**
 * Phones' scripts remember how far local time is from UTC, also after a flight: a visit at two would be saved
 * hours off. They look again for a moment that they don't know, and forget the rest after 32 of those.
 */
export const followTimeZone = () => {
  for (let month = 12; month < 76; month++) {
    new Date(Date.now() + month * MONTH).getHours();
  }
};
