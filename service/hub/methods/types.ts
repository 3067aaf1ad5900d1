import type {Service} from '../../service';
import {roleIn} from '../../world/sessionAccess';
import type {HubClient} from '../hub';

type Call = {service: Service; client: HubClient};
// Arguments come from outside: each method takes the ones it knows.
// biome-ignore lint/suspicious/noExplicitAny: the client's arguments have no common type
export type HubMethod = (call: Call, ...args: any[]) => unknown;

/** By the method's name in small letters. */
export type HubMethods = Record<string, HubMethod>;

export const mustTakePart = ({service: {world}, client}: Call, contentId: number) => {
  const session = world.sessions.find(({id}) => id === contentId);
  if (!session || roleIn(world, session, client.account.id) === undefined) {
    throw new Error('The session was not found.');
  }
};

/**
 * Tells the others who have the session open; the caller knows already, and may have gone on to another
 * one meanwhile.
 */
export const tellOthers =
  (event: string, argsOf: (...args: unknown[]) => unknown[]): HubMethod =>
  (call, contentId: number, ...args) => {
    mustTakePart(call, contentId);
    call.service.hub.send(event, argsOf(...args), {contentId, except: call.client});
  };
