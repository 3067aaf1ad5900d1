/** What happened to a page, in the notices that participants of a session send each other. */
export enum pagesEventTypes {
  addPage = 100,
  removePage = 200,
  updatePage = 300,
  pageThumbnailUpdated = 301,
  pageVideoRestored = 302,
  pageMessage = 500,
}
