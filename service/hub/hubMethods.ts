import type {Service} from '../service';
import type {HubClient} from './hub';

type Call = {service: Service; client: HubClient};
// Arguments come from outside: each method takes the ones it knows.
// biome-ignore lint/suspicious/noExplicitAny: the client's arguments have no common type
type Method = (call: Call, ...args: any[]) => unknown;

/** Tells the others who have the session open; the caller knows already. */
const tellOthers =
  (event: string, argsOf: (...args: unknown[]) => unknown[]): Method =>
  ({service, client}, contentId: number, ...args) =>
    service.hub.send(event, argsOf(...args), {contentId, except: client});

/** What a client can ask of the hub, by the method's name in small letters. */
export const hubMethods: Record<string, Method> = {
  joincontent: ({service, client}, contentId: number) => {
    client.contents.add(contentId);
    service.hub.send('onSessionUserJoined', [client.account.id], {contentId, except: client});
  },
  leavecontent: ({client}, contentId: number) => {
    client.contents.delete(contentId);
  },
  notifycontent: tellOthers('onNotifyContent', notice => [notice]),
  subscribetocalendarupdates: ({client}, userId: number) => {
    client.calendars.add(userId);
  },
  unsubscribefromcalendarupdates: ({client}, userId: number) => {
    client.calendars.delete(userId);
  },
};
