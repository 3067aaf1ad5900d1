/*
 * Describes the calls of the invitation service as plain objects with a method, a URL and, where
 * needed, a body. Nothing is sent here: callers pass the result to a fetch function such as the
 * one from useApiFetch. Ids are put into URLs through the apiPath tag.
 */
import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import type {SessionUserRole} from '@/core/permissions/roles';

type OneInvite = {inviteId: number};

/** How the service wants to be asked for new invitations. */
export type InviteSendBody = {
  /**
   * These names go into the request body unchanged, so renaming a field here changes what the
   * service receives.
   */
  ContentId: number;
  UserId: number;
  StartDate: string;
  /** Null: the invitations never end. */
  EndDate: string | null;
  Password: string | null;
  Role: SessionUserRole;
  /** E-mail addresses and phone numbers. */
  Emails: string[];
};

export const invitesRequests = {
  // Those who are invited
  getInvitesRequest: () => ({method: 'get', url: '/api/invites'}),
  acceptInviteRequest: ({inviteId}: OneInvite) => ({
    method: 'put',
    url: apiPath`/api/invites/${inviteId}/accept`,
  }),
  // What the app calls ignoring is a rejection for the service, as the path shows.
  ignoreInviteRequest: ({inviteId}: OneInvite) => ({
    method: 'put',
    url: apiPath`/api/invites/${inviteId}/reject`,
  }),

  // Those who invite
  sendInviteRequest: (body: InviteSendBody) => ({
    method: 'post',
    url: '/api/invites/send',
    data: body,
  }),
  // Takes the id of the session's content, unlike the calls below, which take the id of one
  // invitation.
  getSessionInvitesListRequest: (contentId: number) => ({
    method: 'get',
    url: apiPath`/api/invites/getcontentinvites/${contentId}`,
  }),
  changeUserRoleRequest: ({inviteId, role}: OneInvite & {role: SessionUserRole}) => ({
    method: 'put',
    url: apiPath`/api/invites/${inviteId}/role`,
    data: {role},
  }),
  // The start goes along with the new end even though only the end is edited. A null endDate is
  // sent as null, not left out.
  changeExpirationDateRequest: ({
    inviteId,
    endDate,
    startDate,
  }: OneInvite & {endDate: string | null; startDate: string}) => ({
    method: 'put',
    url: apiPath`/api/invites/${inviteId}/time`,
    data: {endDate, startDate},
  }),
  /** Gives the invitation a quick link that asks for this password. */
  addPasswordRequest: ({inviteId, password}: OneInvite & {password: string}) => ({
    method: 'post',
    url: apiPath`/api/invites/${inviteId}/url`,
    data: {password},
  }),
  // Aims at the link of the invitation; cancelInviteRequest aims at the invitation itself.
  revokeQuickLinkRequest: (inviteId: number) => ({
    method: 'delete',
    url: apiPath`/api/invites/${inviteId}/url/revoke`,
  }),
  cancelInviteRequest: (inviteId: number) => ({
    method: 'delete',
    url: apiPath`/api/invites/${inviteId}/cancel`,
  }),
  resendInviteRequest: (inviteId: number) => ({
    method: 'post',
    url: apiPath`/api/invites/${inviteId}/resend`,
  }),
  // The same path as addPasswordRequest, told apart by the method: get reads the link, post sends
  // a password for it.
  copyInviteLinkRequest: (inviteId: number) => ({
    method: 'get',
    url: apiPath`/api/invites/${inviteId}/url`,
  }),
} satisfies RequestBuilders;
