import {put} from 'typed-redux-saga';
import {cleanExternalTrigger, setExternalTrigger} from '@/core/actions/appActions';
import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {
  type ExternalTriggerType,
  ExternalTriggerTypes as types,
} from '@/core/triggers/externalTriggerTypes';
import type {TriggerHandler} from '@/session/journeys/journeyTypes';
import {notSupportedExternalTrigger} from '@/session/journeys/notSupportedExternalTrigger';
import * as handlers from './triggerHandlers';

const handlerTable: Record<ExternalTriggerType, TriggerHandler | null> = {
  [types.PrivateChatMessage]: handlers.chatMessageExternalTrigger,
  [types.Invites]: handlers.notificationInviteExternalTrigger,
  [types.ReminderNotifications]: handlers.reminderNotificationExternalTrigger,
  // The app is open already.
  [types.OpenApp]: null,
  [types.OpenSession]: handlers.openSessionExternalTrigger,
  [types.LoginWithInvite]: handlers.loginWithInviteExternalTrigger,
  [types.ReviewStatus]: handlers.reviewStatusExternalTrigger,
  [types.IncomingVoipCall]: handlers.joinCallExternalTrigger,
  [types.Call]: handlers.callStartedExternalTrigger,
  [types.MissedCall]: handlers.callStartedExternalTrigger,
  [types.ApproveOrRejectAnswer]: handlers.approveOrRejectAnswerExternalTrigger,
  [types.TrainingMaterialReminder]: handlers.trainingMaterialTrigger,
};

const isKnown = (type: string): type is ExternalTriggerType => Object.hasOwn(handlerTable, type);

/** Takes the user where a push or link asks for, and forgets it unless it must wait for a sign-in. */
export function* externalTriggerHandler(trigger?: ExternalTrigger | null) {
  if (trigger) {
    const handler = isKnown(trigger.type)
      ? handlerTable[trigger.type]
      : notSupportedExternalTrigger;
    const result = handler && (yield* handler(trigger));
    if (result?.disableCleaning) {
      yield* put(setExternalTrigger(trigger));
      return;
    }
  }
  yield* put(cleanExternalTrigger());
}
