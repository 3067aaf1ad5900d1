import type {ExternalTrigger} from '../records/externalTrigger';
import {ExternalTriggerSuffix, ExternalTriggerTypes} from './externalTriggerTypes';
import {linkParamsParser} from './linkParamsParser';

export const externalTriggerFactory = {
  /** The same trigger as a link to the session would give, in the tenant that is signed in. */
  openSession: (sessionId: number): ExternalTrigger => ({
    type: ExternalTriggerTypes.OpenSession,
    payload: {sessionId: String(sessionId), subdomain: null},
  }),

  forUrl: (url: string): ExternalTrigger => {
    const payload = linkParamsParser(url);
    return {type: `${payload.linkActionType}${ExternalTriggerSuffix.Url}`, payload};
  },

  /** For the data of a push or of one of the app's own notices. */
  forNotification: (data: Record<string, unknown>): ExternalTrigger => ({
    type: `${data.Type}${ExternalTriggerSuffix.Push}`,
    payload: {...data},
  }),
};
