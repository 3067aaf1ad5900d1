import {peopleOf} from '../../world/sessionAccess';
import type {Session, SessionsFolder} from '../../world/types';
import type {TenantCall} from '../calls';

/** Says that there is something new, not what: clients ask for their lists again. */
const tell = ({service, tenant}: TenantCall, userIds: number[]) =>
  service.hub.send('onNotification', [], {userIds, tenantId: tenant.id});

export const tellPeopleOf = (call: TenantCall, session: Session) =>
  tell(call, peopleOf(call.world, session));

export const tellMembersOf = (call: TenantCall, folder: SessionsFolder) =>
  tell(
    call,
    folder.members.map(({userId}) => userId),
  );
