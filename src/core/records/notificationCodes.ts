/** The kind of a notification in the user's feed: its `Type`. */
export const ExternalNotificationType = {
  Invitation: 0,
  AdminApproval: 1,
  ChangeOwner: 2,
  ShareContent: 3,
  Notification: 4,
  Reminder: 5,
  Calendar: 6,
} as const;

/** What exactly happened: its `NotificationType`. */
export const ExternalNotifActionType = {ReminderNotification: 1500} as const;
