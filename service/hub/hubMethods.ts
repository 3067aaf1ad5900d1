import {roleIn} from '../world/sessionAccess';
import {callMethods} from './methods/calls';
import {chatMethods} from './methods/chat';
import {formsMethods} from './methods/forms';
import {mediaMethods} from './methods/media';
import {peopleMethods} from './methods/people';
import {type HubMethods, tellOthers} from './methods/types';
import {workspaceMethods} from './methods/workspace';

/** What a client can ask of the hub, by the method's name in small letters. */
export const hubMethods: HubMethods = {
  ...workspaceMethods,
  ...mediaMethods,
  ...formsMethods,
  ...chatMethods,
  ...peopleMethods,
  ...callMethods,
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
