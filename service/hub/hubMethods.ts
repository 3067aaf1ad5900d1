import type {Service} from '../service';
import {roleIn} from '../world/sessionAccess';
import type {HubClient} from './hub';

type Call = {service: Service; client: HubClient};
// Arguments come from outside: each method takes the ones it knows.
// biome-ignore lint/suspicious/noExplicitAny: the client's arguments have no common type
type Method = (call: Call, ...args: any[]) => unknown;

/** Tells the others who have the session open; the caller knows already. */
const tellOthers =
  (event: string, argsOf: (...args: unknown[]) => unknown[]): Method =>
  ({service, client}, contentId: number, ...args) => {
    if (!client.contents.has(contentId)) {
      throw new Error('The session is not open.');
    }
    service.hub.send(event, argsOf(...args), {contentId, except: client});
  };

/** What a client can ask of the hub, by the method's name in small letters. */
export const hubMethods: Record<string, Method> = {
  joincontent: ({service, client}, contentId: number) => {
    const session = service.world.sessions.find(({id}) => id === contentId);
    if (!session || roleIn(service.world, session, client.account.id) === undefined) {
      throw new Error('The session was not found.');
    }
    client.contents.add(contentId);
    service.hub.send('onSessionUserJoined', [client.account.id], {contentId, except: client});
  },
  leavecontent: ({client}, contentId: number) => {
    client.contents.delete(contentId);
  },
  notifycontent: tellOthers('onNotifyContent', notice => [notice]),
  // The service has told everybody concerned when it carried out the deletion or the leaving.
  notifycontentdeleted: () => undefined,
  notifycontentleft: () => undefined,
  subscribetocalendarupdates: ({client}, userId: number) => {
    client.calendars.add(userId);
  },
  unsubscribefromcalendarupdates: ({client}, userId: number) => {
    client.calendars.delete(userId);
  },
};
