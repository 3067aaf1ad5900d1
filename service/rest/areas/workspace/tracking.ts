import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Marker} from '../../../world/tracking';
import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';

const mayTrack = 21;

const markerRecord = ({id, contentId, userId, createdOn, coordinates, eventType}: Marker) => ({
  Id: id,
  ContentId: contentId,
  UserId: userId,
  CreatedOn: createdOn,
  Coordinates: coordinates,
  EventType: eventType,
});

export const trackingCalls: Area = ({tenant}) => {
  tenant.get('/api/tracking/latest/:contentId', call => {
    const session = findSession(call, call.id('contentId'));
    return call.world.tracking.markers
      .filter(({contentId}) => contentId === session.id)
      .map(markerRecord);
  });

  tenant.post('/api/tracking', call => {
    const {service, world, account, body} = call;
    const session = findSession(call, body.ContentId);
    const role = roleIn(world, session, account.id) ?? 0;
    if (!sessionPermissions(role).includes(mayTrack)) {
      throw new Refusal(403, 'You may not check in to this session.');
    }
    if (body.UserId !== account.id) {
      throw new Refusal(403, 'Nobody checks in for others.');
    }
    if (!body.Coordinates?.length || Number.isNaN(Date.parse(body.CreatedOn))) {
      throw new Refusal(400, 'A marker needs a place and a time.');
    }
    const marker: Marker = {
      id: world.nextId(),
      contentId: session.id,
      userId: account.id,
      createdOn: body.CreatedOn,
      coordinates: body.Coordinates,
      eventType: body.EventType,
    };
    world.tracking.markers.push(marker);
    const record = markerRecord(marker);
    service.hub.send('onTrackingAdded', [record], {contentId: session.id});
    return record;
  });
};
