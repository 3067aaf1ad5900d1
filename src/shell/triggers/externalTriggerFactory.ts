import type {ExternalTrigger} from '@/core/records/externalTrigger';

export const externalTriggerFactory = {
  /** The same trigger as a link to the session would give, in the tenant that is signed in. */
  openSession: (sessionId: number): ExternalTrigger => ({
    type: '/whiteboard/plugin_url',
    payload: {sessionId: String(sessionId), subdomain: null},
  }),
};
