import {roleIn} from './sessionAccess';
import {sessionRole} from './sessionRoles';
import type {Account, Invitation, Session} from './types';
import type {World} from './world';

export const createInvitations = (): Invitation[] => [
  {id: 501, token: 'welcome-ben', accountId: 12, tenantId: 1, contentId: 113, state: 'waiting'},
  {id: 502, token: 'welcome-maria', accountId: 13, tenantId: 2, contentId: 205, state: 'waiting'},
  {id: 503, token: 'too-late-ben', accountId: 12, tenantId: 1, contentId: 113, state: 'refused'},
  // Belongs to no tenant before he follows the link.
  {id: 504, token: 'welcome-nils', accountId: 17, tenantId: 1, contentId: 103, state: 'waiting'},
  // Leads to a session that has run out.
  {id: 505, token: 'locked-ben', accountId: 12, tenantId: 1, contentId: 104, state: 'waiting'},
];

/** Takes the user into the session; guests of the tenant are guests there too. */
export const joinSession = (world: World, session: Session, account: Account) => {
  if (roleIn(world, session, account.id) !== undefined) {
    return;
  }
  const membership = account.memberships.find(({tenantId}) => tenantId === session.tenantId);
  const role = membership?.role === 'Guest' ? sessionRole.guest : sessionRole.collaborator;
  session.participants = [
    ...session.participants.filter(({userId}) => userId !== account.id),
    {userId: account.id, role, isDeleted: false},
  ];
};
