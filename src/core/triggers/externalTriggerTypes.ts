export const ExternalTriggerSuffix = {Push: '_push', Url: '_url'} as const;

/** The paths of the app's own links. */
export const LinkActionType = {
  OpenApp: '/',
  OpenSession: '/whiteboard/plugin',
  SessionJoin: '/session/join',
} as const;

/** What a push is about: its `Type`. */
export const notificationTypes = {
  invites: 'Invite',
  privateChatMessage: 'PrivateMessage',
  reminder: 'Reminder',
  reviewStatus: 'ReviewStatus',
  incomingVoipCall: 'IncomingCall',
  /** Only takes a call's notice back: nobody can press it. */
  cancelIncomingCall: 'CancelIncomingCall',
  call: 'Call',
  missedCall: 'MissedCall',
  approveOrRejectAnswer: 'ApproveOrRejectAnswer',
  trainingMaterialReminder: 'TrainingMaterialReminder',
} as const;

/** The pushes and links that lead somewhere. */
export const ExternalTriggerTypes = {
  PrivateChatMessage: `${notificationTypes.privateChatMessage}_push`,
  Invites: `${notificationTypes.invites}_push`,
  ReminderNotifications: `${notificationTypes.reminder}_push`,
  OpenApp: `${LinkActionType.OpenApp}_url`,
  OpenSession: `${LinkActionType.OpenSession}_url`,
  LoginWithInvite: `${LinkActionType.SessionJoin}_url`,
  ReviewStatus: `${notificationTypes.reviewStatus}_push`,
  IncomingVoipCall: `${notificationTypes.incomingVoipCall}_push`,
  Call: `${notificationTypes.call}_push`,
  MissedCall: `${notificationTypes.missedCall}_push`,
  ApproveOrRejectAnswer: `${notificationTypes.approveOrRejectAnswer}_push`,
  TrainingMaterialReminder: `${notificationTypes.trainingMaterialReminder}_push`,
} as const;
export type ExternalTriggerType = (typeof ExternalTriggerTypes)[keyof typeof ExternalTriggerTypes];
