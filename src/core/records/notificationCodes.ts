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
export const ExternalNotifActionType = {
  Invite: 100,
  ContentActivity: 200,
  ChatMessage: 300,
  StartCall: 400,
  YouNewOwner: 500,
  AddChangeOwnerNotification: 600,
  AddApprovalNotification: 700,
  ShareContent: 800,
  MergeContent: 810,
  AlertOwner: 900,
  ReviewContent: 1000,
  ReviewReworkedContent: 1010,
  InContentReview: 1020,
  YouNewReviewer: 1100,
  YouOldReviewer: 1200,
  ReviewCompleted: 1300,
  ReviewFeedback: 1310,
  AnswerApproved: 1320,
  AnswerRejected: 1330,
  AddUserToContent: 1400,
  ReminderNotification: 1500,
  AddUsersToFolder: 1600,
  LinkContentsApprovalResult: 1800,
  TrainingMaterialRemider: 1900,
  TrainingMaterialAssigned: 1910,
} as const;
