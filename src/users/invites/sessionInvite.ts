import {readMoment} from '@/core/helpers/dates';
import type {SessionUserRole} from '@/core/permissions/roles';

/** An invitation of one person to the open session. */
export type SessionInvite = {
  id: number;
  accepted: boolean;
  createdOn: string;
  startDate: string;
  /** Null: it never ends. */
  endDate: string | null;
  /** It has a quick link that asks for a password. */
  identityProtected: boolean;
  recipientId: number | null;
  /** Of the account, or the address that the invitation went to. */
  recipientName: string;
  recipientAvatarUrl: string | null;
  isRecipientAccountDeleted: boolean;
  role: SessionUserRole;
  /** Who has sent it. */
  userId: number;
};

type ServerInvite = {
  Id: number;
  Accepted: boolean;
  CreatedOn: string;
  StartDate: string;
  EndDate?: string | null;
  IdentityProtected: boolean;
  RecipientId?: number | null;
  Recipient?: {
    Name?: string | null;
    AvatarUrl?: string | null;
    IsAccountDeleted?: boolean;
  } | null;
  RecipientEmail?: string | null;
  Role: number;
  UserId: number;
};

/** The service may leave out the zone; here every reader can rely on it. */
const withZone = (moment?: string | null) => readMoment(moment)?.toISOString();

const sessionInviteMapper = (invite: ServerInvite): SessionInvite => ({
  id: invite.Id,
  accepted: invite.Accepted,
  createdOn: withZone(invite.CreatedOn) ?? '',
  startDate: withZone(invite.StartDate) ?? '',
  endDate: withZone(invite.EndDate) ?? null,
  identityProtected: invite.IdentityProtected,
  recipientId: invite.RecipientId ?? null,
  recipientName: invite.Recipient?.Name || invite.RecipientEmail || '',
  recipientAvatarUrl: invite.Recipient?.AvatarUrl ?? null,
  isRecipientAccountDeleted: invite.Recipient?.IsAccountDeleted ?? false,
  role: invite.Role,
  userId: invite.UserId,
});

/** An answer without a list has none: what was sent is sent. */
export const sessionInvitesListMapper = (answer: unknown): SessionInvite[] =>
  Array.isArray(answer) ? answer.map(sessionInviteMapper) : [];

/** The latest first; those of one moment by name. */
export const sortInvites = (invites: readonly SessionInvite[]): SessionInvite[] =>
  [...invites].sort(
    (a, b) =>
      Date.parse(b.createdOn) - Date.parse(a.createdOn) ||
      a.recipientName.localeCompare(b.recipientName),
  );

export type InviteState = 'accepted' | 'expired' | 'pending';

export const getInviteState = ({accepted, endDate}: SessionInvite): InviteState => {
  if (accepted) {
    return 'accepted';
  }
  return endDate && Date.parse(endDate) < Date.now() ? 'expired' : 'pending';
};

export const INVITES_DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try later.';
