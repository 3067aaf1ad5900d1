import type {Service} from '../../../service';
import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {ringOthers, stopRinging} from './ringing';

const mayStartCalls = 5;

/** Starts or ends the call of a session; everybody who has it open hears of it. */
export const setPresentation = (
  service: Service,
  contentId: number,
  presenterId: number | null,
) => {
  const {hub} = service;
  const {workspace} = service.world;
  if (presenterId === null) {
    workspace.presenters.delete(contentId);
    stopRinging(service, contentId);
    service.played.set(contentId, 0);
    hub.send('onCallEnded', [], {contentId});
  } else {
    workspace.presenters.set(contentId, presenterId);
  }
  hub.send('onPresenterChanged', [{presenterId}], {contentId});
};

export const presentationCalls: Area = ({tenant}) => {
  // The others hear of it over the hub, where the presenter's client tells it.
  tenant.post('/api/contents/setpresenter', call => {
    const {service, world, account, body} = call;
    const session = findSession(call, body.ContentId);
    const role = roleIn(world, session, account.id) ?? 0;
    if (!sessionPermissions(role).includes(mayStartCalls)) {
      throw new Refusal(403, 'You may not start calls in this session.');
    }
    if (roleIn(world, session, body.PresenterId) === undefined) {
      throw new Refusal(400, 'The presenter must take part in the session.');
    }
    if (!world.workspace.presenters.has(session.id)) {
      ringOthers(service, session.id, account.id);
    }
    world.workspace.presenters.set(session.id, body.PresenterId);
  });

  tenant.get('/api/contents/confirmpresenterstate/:id', call => ({
    InPresentationMode: call.world.workspace.presenters.has(findSession(call, call.id('id')).id),
  }));

  tenant.post('/api/contents/leavecontent', call => {
    const {service, world, account, body} = call;
    const session = findSession(call, body.ContentId);
    if (world.workspace.presenters.get(session.id) === account.id) {
      setPresentation(service, session.id, null);
    }
  });
};
