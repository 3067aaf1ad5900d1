/*
 * Removes people from a session and changes their roles, and lends `findSessionFor` to other calls
 * as their check of rights. `findParticipant` builds on that check, so the caller's right is
 * settled before the participant is looked up.
 */
import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions, sessionRole} from '../../../world/sessionRoles';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';
import {tellPeopleOf} from '../news';
import {findSession} from '../sessionRecords';

/**
 * Numbers to be found in the list that `sessionPermissions` gives for a role.
 */
export const mayInvite = 6;
const mayChangeRoles = 15;

/** The session, if the caller may do this there. */
export const findSessionFor = (call: TenantCall, contentId: unknown, permission: number) => {
  const session = findSession(call, contentId);
  // A caller without a role in the session is treated as role 0.
  const role = roleIn(call.world, session, call.account.id) ?? 0;
  if (!sessionPermissions(role).includes(permission)) {
    throw new Refusal(403, 'You may not do this in this session.');
  }
  return session;
};

/** Somebody who takes part. Nobody takes the session from its owner. */
const findParticipant = (call: TenantCall, permission: number) => {
  const {contentId, userId} = call.body;
  const session = findSessionFor(call, contentId, permission);
  // People who were removed or have left keep an entry with `isDeleted`, which must not be found
  // here.
  const participant = session.participants.find(one => one.userId === userId && !one.isDeleted);
  if (!participant || participant.role === sessionRole.owner) {
    throw new Refusal(400, "This user can't be changed.");
  }
  return {session, participant};
};

export const participantCalls: Area = ({tenant}) => {
  // The client that asked for the removal tells the others over the hub (`removeuserfromcontent`).
  tenant.post('/api/contents/removeUser', call => {
    const {session, participant} = findParticipant(call, mayInvite);
    // Marked, not taken out of the list, so the entry keeps its role.
    participant.isDeleted = true;
    tellPeopleOf(call, session);
  });

  tenant.post('/api/contents/user/role', call => {
    const {session, participant} = findParticipant(call, mayChangeRoles);
    participant.role = Number(call.body.role);
    // Built after the change, so role and permissions both are the new ones.
    const change = {
      ContentId: session.id,
      UserId: participant.userId,
      Role: participant.role,
      Permissions: sessionPermissions(participant.role),
    };
    call.service.hub.send('onContentUserRoleUpdated', [change], {contentId: session.id});
  });
};
