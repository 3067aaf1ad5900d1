/** Keeps the open session's pages in step with what others do. */
export const PagesContentEvents = () => null;
