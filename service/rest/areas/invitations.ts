/*
 * Lets users accept or refuse invitations to sessions, by token, by id or by asking for the
 * session itself. Each way of accepting ends in accept, which checks the invitation, marks it,
 * joins the user and tells the session. Calls that name an invitation get it through findOwn,
 * which ties it to the caller's account and tenant.
 */
import {joinSession} from '../../world/invitations';
import {roleIn} from '../../world/sessionAccess';
import type {Invitation} from '../../world/types';
import type {Area, TenantCall} from '../calls';
import {notFound, Refusal} from '../refusal';
import {forgetInvitation} from './notifications/notify';

const findOwn = (
  {world, account, tenant}: TenantCall,
  isMeant: (invitation: Invitation) => boolean,
) => {
  const invitation = world.invitations.find(isMeant);
  // Without a match the left side is undefined, which differs from the account's id, so a missing
  // invitation and somebody else's get the same 404.
  if (invitation?.accountId !== account.id || invitation.tenantId !== tenant.id) {
    throw new Refusal(404, 'This invitation is not for you.');
  }
  return invitation;
};

/** The invited user takes part from now on, and those who have the session open hear of it. */
const accept = ({world, account, service}: TenantCall, invitation: Invitation) => {
  const session = world.sessions.find(({id}) => id === invitation.contentId);
  const isOver = invitation.endDate !== null && Date.parse(invitation.endDate) < Date.now();
  // All refusals come before the first change, so a refused call leaves the invitation as it was.
  // One that is already accepted passes and runs the join again.
  if (invitation.state === 'refused' || isOver || !session || session.isDeleted) {
    throw new Refusal(400, 'This invitation can no longer be used.');
  }
  invitation.state = 'accepted';
  joinSession(world, session, account, invitation.role);
  service.hub.send('onSessionUserJoined', [account.id], {contentId: session.id});
  forgetInvitation(service, invitation);
  return session;
};

export const invitationCalls: Area = ({tenant}) => {
  tenant.post(
    '/api/account/completeLoginViaInvite',
    call =>
      accept(
        call,
        findOwn(call, ({token}) => token === call.body.token),
      ).id,
  );

  tenant.put('/api/invites/:id/accept', call => {
    const {id, name} = accept(
      call,
      findOwn(call, invitation => invitation.id === call.id('id')),
    );
    return {ContentId: id, ContentDescription: name};
  });

  tenant.put('/api/invites/:id/reject', call => {
    const invitation = findOwn(call, ({id}) => id === call.id('id'));
    invitation.state = 'refused';
    forgetInvitation(call.service, invitation);
  });

  // Asked before a session is opened by its id alone: an invitation that waits is accepted by it.
  tenant.get('/api/invites/checkcontent/:contentId', call => {
    const {world, account, tenant} = call;
    const contentId = call.id('contentId');
    const session = world.sessions.find(({id}) => id === contentId);
    if (!session || session.isDeleted || session.tenantId !== tenant.id) {
      throw notFound('The session');
    }
    // Compared with undefined because a role numbered 0 would be falsy too. For somebody who
    // already takes part, no invitation is looked up.
    if (roleIn(world, session, account.id) === undefined) {
      const invitation = world.invitations.find(
        one => one.contentId === contentId && one.accountId === account.id,
      );
      if (!invitation) {
        throw new Refusal(403, 'You have no access to this session.');
      }
      // The invitation found may be refused or past its end; accept then answers 400.
      accept(call, invitation);
    }
  });
};
