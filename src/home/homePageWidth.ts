/** On wide screens the home page is a column in the middle. */
export const HOME_PAGE_WIDTH = 700;
