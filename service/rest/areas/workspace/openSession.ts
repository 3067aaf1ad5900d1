import type {Session} from '../../../world/types';
import type {Area, TenantCall} from '../../calls';
import {notFound} from '../../refusal';
import {findSession} from '../sessionRecords';

/** Those who have left stay in the list: their names stand beside what they did. */
const usersOf = ({service, world}: TenantCall, session: Session) =>
  session.participants.flatMap(({userId, role, isDeleted}) => {
    const account = world.accounts.find(({id}) => id === userId);
    return account
      ? {
          Id: userId,
          Name: account.name,
          Email: account.email,
          AvatarUrl: account.avatarPath ? `${service.address}${account.avatarPath}` : null,
          Role: role,
          IsOwner: userId === session.ownerId,
          IsDeleted: isDeleted,
          IsAccountDeleted: account.isDeleted,
          ChatNotificationsMuted: world.workspace.mutedChats.has(`${session.id}/${userId}`),
        }
      : [];
  });

/** What a client needs of the session itself to open it. */
export const openSessionCalls: Area = ({tenant}) => {
  tenant.get('/api/contents/getpartialcontent/:id', call => {
    const {world} = call;
    const session = findSession(call, call.id('id'));
    // Nobody opens what lies in the trash.
    if (session.isDeleted) {
      throw notFound('The session');
    }
    return {
      Id: session.id,
      Description: session.name,
      CreatedOn: session.createdOn,
      Owner: {Id: session.ownerId},
      PresenterId: world.workspace.presenters.get(session.id) ?? null,
      Document: {Id: session.id + 50_000_000},
      VideoBridgeRegion: new URL(call.service.address).host,
      Users: usersOf(call, session),
    };
  });

  tenant.put('/api/contents/:id/togglechatnotificationsmute', call => {
    const {world, account, query} = call;
    const chat = `${findSession(call, call.id('id')).id}/${account.id}`;
    if (query.value === 'true') {
      world.workspace.mutedChats.add(chat);
    } else {
      world.workspace.mutedChats.delete(chat);
    }
  });

  tenant.get('/api/contentsharings/getreviewstatus/:id', call => {
    const session = findSession(call, call.id('id'));
    return call.world.workspace.reviewStatuses.get(session.id) ?? 0;
  });
  tenant.get('/api/contentsharings/getreviews/:id', call => {
    const session = findSession(call, call.id('id'));
    return call.world.workspace.reviews.filter(({ContentId}) => ContentId === session.id);
  });
};
