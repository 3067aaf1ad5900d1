import type {Service} from '../../../service';
import type {Notification} from '../../../world/notifications';

/** Tells one user something new, live where the app is open. */
export const notify = (
  {world, hub}: Service,
  notification: Omit<Notification, 'id' | 'updatedOn' | 'isDone'>,
) => {
  world.notifications.push({
    ...notification,
    id: world.nextId(),
    updatedOn: new Date().toISOString().replace('Z', ''),
    isDone: false,
  });
  const {userId, tenantId} = notification;
  for (const event of ['onAddNotification', 'onAddMobileNotification']) {
    hub.send(event, [], {userIds: [userId], tenantId});
  }
};

/** An invitation was answered or taken back: nobody has to decide on it any more. */
export const forgetInvitation = (
  {hub}: Service,
  {id, accountId, tenantId}: {id: number; accountId: number | null; tenantId: number},
) => {
  if (accountId !== null) {
    hub.send('onDeleteNotification', [{InvitationId: id}], {userIds: [accountId], tenantId});
  }
};
