import {put} from 'typed-redux-saga';
import {cleanExternalTrigger, setExternalTrigger} from '@/core/actions/appActions';
import type {ExternalTrigger} from '@/core/records/externalTrigger';
import {ExternalTriggerTypes as types} from '@/core/triggers/externalTriggerTypes';
import {createDestinationHandler} from '@/session/destinations/createDestinationHandler';
import type {TriggerHandler} from '@/session/destinations/destinationTypes';
import {notSupportedExternalTrigger} from '@/session/destinations/notSupportedExternalTrigger';
import {triggerDestinations} from '@/session/destinations/triggerDestinations';
import {loginWithInviteExternalTrigger} from './loginWithInviteExternalTrigger';

/** Those that lead into no session. */
const handlers: Partial<Record<string, TriggerHandler | null>> = {
  // The app is open already.
  [types.OpenApp]: null,
  [types.LoginWithInvite]: loginWithInviteExternalTrigger,
};

const getHandler = (type: string) => {
  if (Object.hasOwn(triggerDestinations, type)) {
    return createDestinationHandler(triggerDestinations[type as keyof typeof triggerDestinations]);
  }
  return Object.hasOwn(handlers, type) ? handlers[type] : notSupportedExternalTrigger;
};

/** Takes the user where a push or link asks for, and forgets it unless it must wait for a sign-in. */
export function* externalTriggerHandler(trigger?: ExternalTrigger | null) {
  if (trigger) {
    const handler = getHandler(trigger.type);
    const result = handler && (yield* handler(trigger));
    if (result?.disableCleaning) {
      yield* put(setExternalTrigger(trigger));
      return;
    }
  }
  yield* put(cleanExternalTrigger());
}
