/** What the browser shows for this page, and what it is to show later, by the notice's id. */
export const shownNotices = new Map<string, Notification>();
export const plannedNotices = new Map<string, ReturnType<typeof setTimeout>>();

export const removeAllNotices = () => {
  plannedNotices.forEach(clearTimeout);
  plannedNotices.clear();
  for (const notification of shownNotices.values()) {
    notification.close();
  }
  shownNotices.clear();
};
