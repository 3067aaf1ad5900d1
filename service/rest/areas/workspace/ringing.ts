import {randomUUID} from 'node:crypto';
import type {Service} from '../../../service';
import {peopleOf} from '../../../world/sessionAccess';

type RungPhones = {callId: string; userIds: number[]};

const tell = ({devices}: Service, {callId, userIds}: RungPhones, data: Record<string, string>) => {
  const message = {messageId: randomUUID(), data: {...data, CallUUID: callId}};
  for (const userId of userIds) {
    devices.send('push', {message, how: 'foreground'}, {topic: String(userId)});
  }
};

/** Rings all but those whom the open session itself asks to join. It asks everybody except its owner. */
export const ringOthers = (service: Service, contentId: number, callerId: number) => {
  const {world, hub} = service;
  const session = world.sessions.find(({id}) => id === contentId);
  if (!session) {
    return;
  }
  const present = hub
    .connected()
    .filter(({contents, userId}) => contents.includes(contentId) && userId !== session.ownerId)
    .map(({userId}) => userId);
  const userIds = peopleOf(world, session).filter(
    userId => userId !== callerId && !present.includes(userId),
  );
  const rung = {callId: randomUUID(), userIds};
  world.workspace.rung.set(contentId, rung);
  tell(service, rung, {
    Type: 'IncomingCall',
    ContentId: String(contentId),
    ContentName: session.name,
    ContentThumbnail: '',
  });
};

export const stopRinging = (service: Service, contentId: number) => {
  const {rung} = service.world.workspace;
  const phones = rung.get(contentId);
  if (phones) {
    rung.delete(contentId);
    tell(service, phones, {Type: 'CancelIncomingCall'});
  }
};
