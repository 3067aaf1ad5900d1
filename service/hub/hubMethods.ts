import {callMethods} from './methods/calls';
import {chatMethods} from './methods/chat';
import {formsMethods} from './methods/forms';
import {mediaMethods} from './methods/media';
import {peopleMethods} from './methods/people';
import {type HubMethods, mustTakePart, tellOthers} from './methods/types';
import {workspaceMethods} from './methods/workspace';

/** What a client can ask of the hub, by the method's name in small letters. */
export const hubMethods: HubMethods = {
  ...workspaceMethods,
  ...mediaMethods,
  ...formsMethods,
  ...chatMethods,
  ...peopleMethods,
  ...callMethods,
  joincontent: (call, contentId: number) => {
    const {service, client} = call;
    mustTakePart(call, contentId);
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
