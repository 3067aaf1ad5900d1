/*
 * Turns a numeric session role into a label from a fixed table, except for the guest, whose
 * wording the caller may pass in.
 */
import {SessionUserRole} from '@/core/permissions/roles';

/**
 * A role without an entry here gets an empty string.
 */
const names: Partial<Record<number, string>> = {
  [SessionUserRole.Collaborator]: 'Collaborator',
  [SessionUserRole.Owner]: 'Owner',
  [SessionUserRole.AIUser]: 'AI user',
  [SessionUserRole.Reviewer]: 'Reviewer',
  [SessionUserRole.Viewer]: 'Viewer',
  [SessionUserRole.Labeler]: 'Labeler',
  [SessionUserRole.Approver]: 'Approver',
};

/** `guestName` is the tenant's word for the guests of a session. */
export const getSessionRoleName = (role: number, guestName = 'Session guest'): string =>
  role === SessionUserRole.SessionGuest ? guestName : (names[role] ?? '');
