import type {Service} from '../../service';
import type {HubClient} from '../hub';

type Call = {service: Service; client: HubClient};
// Arguments come from outside: each method takes the ones it knows.
// biome-ignore lint/suspicious/noExplicitAny: the client's arguments have no common type
export type HubMethod = (call: Call, ...args: any[]) => unknown;

/** By the method's name in small letters. */
export type HubMethods = Record<string, HubMethod>;

/** Tells the others who have the session open; the caller knows already. */
export const tellOthers =
  (event: string, argsOf: (...args: unknown[]) => unknown[]): HubMethod =>
  ({service, client}, contentId: number, ...args) => {
    if (!client.contents.has(contentId)) {
      throw new Error('The session is not open.');
    }
    service.hub.send(event, argsOf(...args), {contentId, except: client});
  };
