import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Area} from '../../calls';
import {Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';

const mayJoinCalls = 26;

/** Lets a participant of a session into the room of its call. */
export const roomTokenCalls: Area = ({tenant}) => {
  tenant.get('/api/contents/getjitsitoken', call => {
    const {service, world, account, query} = call;
    const session = findSession(call, Number(query.roomName));
    const role = roleIn(world, session, account.id) ?? -1;
    if (!sessionPermissions(role).includes(mayJoinCalls)) {
      throw new Refusal(403, 'You may not join the calls of this session.');
    }
    return {access_token: service.roomSocket.createToken(account, session.id)};
  });
};
