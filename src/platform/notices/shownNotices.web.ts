/** What the browser shows for this page, by the notice's id. */
export const shownNotices = new Map<string, Notification>();

export const removeAllNotices = () => {
  for (const notification of shownNotices.values()) {
    notification.close();
  }
  shownNotices.clear();
};
