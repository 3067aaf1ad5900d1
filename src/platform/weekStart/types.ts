/** The day with which a week begins where the user lives: 0 for Sunday to 6 for Saturday. */
export type GetWeekStart = () => number;
