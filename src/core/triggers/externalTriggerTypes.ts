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
  PrivateChatMessage: 'PrivateMessage_push',
  Invites: 'Invite_push',
  ReminderNotifications: 'Reminder_push',
  OpenApp: '/_url',
  OpenSession: '/whiteboard/plugin_url',
  LoginWithInvite: '/session/join_url',
  ReviewStatus: 'ReviewStatus_push',
  IncomingVoipCall: 'IncomingCall_push',
  Call: 'Call_push',
  MissedCall: 'MissedCall_push',
  ApproveOrRejectAnswer: 'ApproveOrRejectAnswer_push',
  TrainingMaterialReminder: 'TrainingMaterialReminder_push',
} as const;
export type ExternalTriggerType = (typeof ExternalTriggerTypes)[keyof typeof ExternalTriggerTypes];
