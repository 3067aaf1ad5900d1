/*
 * Sends invitations to a session and lets those with the right to invite list, change, resend and
 * cancel them. Sending stores an `Invitation`, puts a message into `sentMessages` and notifies the
 * recipient if an account is known. The later calls go through `findInvitation`, which checks the
 * right again in the invitation's own session, and then change the stored object.
 */
import {randomUUID} from 'node:crypto';
import {happened, kind} from '../../../world/notifications';
import type {Invitation} from '../../../world/types';
import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {forgetInvitation, notify} from '../notifications/notify';
import {findSessionFor, mayInvite} from './participants';

/**
 * The token alone names the invitation in the link, so a resend carries the same link as the first
 * message.
 */
const linkOf = ({service, tenant}: TenantCall, {token}: Invitation) =>
  `${service.address}/session/join?token=${token}&subdomain=${tenant.subdomain}`;

const inviteRecord = ({world, service}: TenantCall, invitation: Invitation) => {
  // Without an account for the invitation, `recipient` is undefined and the spread below adds no
  // `Recipient` at all.
  const recipient = world.accounts.find(({id}) => id === invitation.accountId);
  return {
    Id: invitation.id,
    Accepted: invitation.state === 'accepted',
    CreatedOn: invitation.createdOn,
    StartDate: invitation.startDate,
    EndDate: invitation.endDate,
    IdentityProtected: invitation.password !== null,
    RecipientId: invitation.accountId,
    ...(recipient && {
      Recipient: {
        Name: recipient.name,
        AvatarUrl: recipient.avatarPath ? `${service.address}${recipient.avatarPath}` : null,
        IsAccountDeleted: recipient.isDeleted,
      },
    }),
    RecipientEmail: invitation.address,
    Role: invitation.role,
    UserId: invitation.senderId,
  };
};

/** Goes out as a mail, or as a text message to a phone number. */
const send = (call: TenantCall, invitation: Invitation) => {
  // An address with an @ is taken for a mail address, everything else for a phone number.
  call.world.sentMessages.push({
    kind: invitation.address.includes('@') ? 'mail' : 'sms',
    to: invitation.address,
    text: `${call.account.name} invites you to a session.`,
    link: linkOf(call, invitation),
  });
};

const findInvitation = (call: TenantCall) => {
  const invitation = call.world.invitations.find(({id}) => id === call.id('id'));
  // A refused invitation counts as gone, so it can't be changed, sent again or cancelled twice.
  if (!invitation || invitation.state === 'refused') {
    throw notFound('The invitation');
  }
  // Called for its check alone: it throws if the caller may not invite in that session.
  findSessionFor(call, invitation.contentId, mayInvite);
  return invitation;
};

export const inviteCalls: Area = ({tenant}) => {
  tenant.post('/api/invites/send', call => {
    const {world, account, tenant, body} = call;
    const session = findSessionFor(call, body.ContentId, mayInvite);
    const addresses = (body.Emails ?? []) as string[];
    // One empty address refuses the whole request, before any invitation is stored or sent.
    if (!addresses.length || addresses.some(address => !address)) {
      throw new Refusal(400, 'Say whom to invite.');
    }
    return addresses.map(address => {
      // The address must equal the mail address or phone number exactly. Without a match
      // `accountId` stays null, and the message is all that goes out.
      const recipient = world.accounts.find(
        ({email, phoneNumber}) => email === address || phoneNumber === address,
      );
      const invitation: Invitation = {
        id: world.nextId(),
        token: randomUUID(),
        accountId: recipient?.id ?? null,
        tenantId: tenant.id,
        contentId: session.id,
        state: 'waiting',
        senderId: account.id,
        address,
        role: Number(body.Role),
        createdOn: new Date().toISOString(),
        startDate: body.StartDate,
        endDate: body.EndDate,
        password: body.Password,
      };
      world.invitations.push(invitation);
      send(call, invitation);
      if (recipient) {
        notify(call.service, {
          userId: recipient.id,
          tenantId: tenant.id,
          type: kind.invitation,
          notificationType: happened.invite,
          description: `${account.name} invites you to "${session.name}"`,
          invitationId: invitation.id,
        });
      }
      return inviteRecord(call, invitation);
    });
  });

  tenant.get('/api/invites/getcontentinvites/:contentId', call => {
    const session = findSessionFor(call, call.id('contentId'), mayInvite);
    return call.world.invitations
      .filter(({contentId, state}) => contentId === session.id && state !== 'refused')
      .map(invitation => inviteRecord(call, invitation));
  });

  tenant.put('/api/invites/:id/role', call => {
    findInvitation(call).role = Number(call.body.role);
  });
  tenant.put('/api/invites/:id/time', call => {
    const {startDate, endDate} = call.body;
    // Both dates are written each time: one that isn't sent replaces the old value with undefined.
    Object.assign(findInvitation(call), {startDate, endDate});
  });
  tenant.post('/api/invites/:id/url', call => {
    findInvitation(call).password = String(call.body.password);
  });
  tenant.get('/api/invites/:id/url', call => linkOf(call, findInvitation(call)));
  tenant.delete('/api/invites/:id/url/revoke', call => {
    // Takes away the password only; the token and with it the link stay as they are.
    findInvitation(call).password = null;
  });
  tenant.delete('/api/invites/:id/cancel', call => {
    const invitation = findInvitation(call);
    // The entry stays in the world, but this state hides it from the list and from
    // `findInvitation`.
    invitation.state = 'refused';
    forgetInvitation(call.service, invitation);
  });
  tenant.post('/api/invites/:id/resend', call => send(call, findInvitation(call)));
};
