import {acceptReminder} from '@/core/actions/notificationActions';
import {acceptSession, acceptSessionByContentId, openSession} from '@/core/actions/sessionActions';
import {toWholeNumber} from '@/core/api/outsideValues';
import {OPEN_SESSION_WARNING} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {ExternalNotifActionType, ExternalNotificationType} from '@/core/records/notificationCodes';
import {
  type ExternalTriggerType,
  ExternalTriggerTypes as types,
} from '@/core/triggers/externalTriggerTypes';
import {calls} from '@/platform/calls';
import type {Destination, Target, TriggerResult} from './destinationTypes';
import {showAnswer, showMessage, tellFormCantOpen} from './insideSession';
import {navigateToTrainingMaterial} from './navigateToTrainingMaterial';

const openContent = ({id}: Target) => openSession({contentId: id});
const joinContent = ({id}: Target) => acceptSessionByContentId({contentId: id});

const showSignIn = (): TriggerResult => {
  navigateToRoute(routes.Auth);
  return {disableCleaning: true};
};

/** A link that names no tenant can't sign anybody in: it waits until the user has chosen one. */
const signInForSession = ({id, payload: {subdomain}}: Target): TriggerResult => {
  if (!subdomain) {
    return showSignIn();
  }
  navigateToRoute(routes.LoginWithInvite, {contentId: id, subdomain});
  return undefined;
};

/** The feed's workflow opens the question; so it gets a record as the feed has them. */
const openReminder = ({id, payload}: Target) =>
  acceptReminder({
    ...payload,
    ContentId: id,
    ContentFormId: toWholeNumber(payload.ContentFormId),
    ControlId: toWholeNumber(payload.ControlId),
    Id: toWholeNumber(payload.NotificationId),
    Type: ExternalNotificationType.Notification,
    NotificationType: ExternalNotifActionType.ReminderNotification,
  });

/** Host names know no letter case, and mails and people write them as they like. */
const isSameTenant = (subdomain: unknown, signedInTo: string | null) =>
  String(subdomain).toLowerCase() === signedInTo?.toLowerCase();

/** Any call of a session that has started, also one that the user missed. */
const startedCall: Destination = {
  id: 'SessionId',
  offline: 'refuse',
  isUrgent: true,
  leave: 'askForOther',
  open: openContent,
};

/** `externalTriggerHandler` knows the two others. */
type SessionTrigger = Exclude<
  ExternalTriggerType,
  typeof types.OpenApp | typeof types.LoginWithInvite
>;

/** Where each push and link that leads into a session goes, and what stands in between. */
export const triggerDestinations: Record<SessionTrigger, Destination> = {
  [types.ApproveOrRejectAnswer]: {
    id: 'ContentId',
    offline: 'refuseOthers',
    leave: 'askForOther',
    inside: showAnswer,
    failed: tellFormCantOpen,
  },
  [types.Call]: startedCall,
  [types.MissedCall]: startedCall,
  [types.PrivateChatMessage]: {
    id: 'ContentId',
    offline: 'refuseInNotice',
    leave: 'askForOther',
    inside: showMessage,
  },
  [types.Invites]: {
    id: 'InviteId',
    offline: 'refuseInNotice',
    signedOut: showSignIn,
    // One that names no tenant is left to the service, which knows.
    otherTenant: ({TenantSubdomain}, signedInTo) =>
      Boolean(TenantSubdomain) &&
      !isSameTenant(TenantSubdomain, signedInTo) &&
      `You are currently logged in to a ${signedInTo} tenant. To access ${TenantSubdomain} please switch tenant.`,
    leave: 'askAlways',
    open: ({id}) => acceptSession({inviteId: id}),
  },
  [types.IncomingVoipCall]: {
    id: 'ContentId',
    offline: 'refuseOthers',
    isUrgent: true,
    isOver: ({CallUUID}) => calls.isOver(String(CallUUID)),
    // The phone would go on showing a call that has nowhere to go.
    refused: ({payload}) => calls.end(String(payload.CallUUID)),
    signedOut: showSignIn,
    leave: 'dontAsk',
    open: ({id, payload}) =>
      openSession({
        contentId: id,
        contentName: String(payload.ContentName ?? ''),
        callUUID: String(payload.CallUUID ?? ''),
      }),
  },
  [types.OpenSession]: {
    id: 'sessionId',
    offline: 'refuseOthers',
    signedOut: signInForSession,
    otherTenant: ({subdomain}, signedInTo) =>
      Boolean(subdomain) && !isSameTenant(subdomain, signedInTo) && OPEN_SESSION_WARNING,
    leave: 'askAlways',
    open: joinContent,
  },
  // Its workflow sees to offline mode and to another open session itself.
  [types.ReminderNotifications]: {id: 'ContentId', open: openReminder},
  [types.ReviewStatus]: {
    id: 'ContentId',
    offline: 'refuseOthers',
    otherTenant: ({Subdomain}, signedInTo) =>
      !isSameTenant(Subdomain, signedInTo) && OPEN_SESSION_WARNING,
    leave: 'askForOther',
    open: joinContent,
  },
  // Its workflow, too, sees to the rest itself.
  [types.TrainingMaterialReminder]: {id: 'ContentId', open: navigateToTrainingMaterial},
};
