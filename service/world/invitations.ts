/*
 * Seeds the invitations of the sample world and takes a user into a session. Each entry names only
 * what differs from shared defaults. Joining changes the given session in place and returns
 * nothing.
 */
import {roleIn} from './sessionAccess';
import {sessionRole} from './sessionRoles';
import type {Account, Invitation, Session} from './types';
import type {World} from './world';

const [ann, ben, maria, nils] = [11, 12, 13, 17];

type Seed = Pick<Invitation, 'id' | 'token' | 'accountId' | 'tenantId' | 'contentId'> &
  Partial<Invitation>;

/**
 * The seed is spread last, so it replaces any default, as 503 does with its state. Both dates lie
 * an hour back, so an invitation has already begun when the world is made.
 */
const invitation = (seed: Seed): Invitation => {
  const createdOn = new Date(Date.now() - 3_600_000).toISOString();
  return {
    state: 'waiting',
    senderId: ann,
    address: '',
    role: sessionRole.collaborator,
    createdOn,
    startDate: createdOn,
    endDate: null,
    password: null,
    ...seed,
  };
};

export const createInvitations = (): Invitation[] => [
  invitation({id: 501, token: 'welcome-ben', accountId: ben, tenantId: 1, contentId: 113}),
  invitation({id: 502, token: 'welcome-maria', accountId: maria, tenantId: 2, contentId: 205}),
  invitation({
    id: 503,
    token: 'too-late-ben',
    accountId: ben,
    tenantId: 1,
    contentId: 113,
    state: 'refused',
  }),
  // Belongs to no tenant before he follows the link.
  invitation({
    id: 504,
    token: 'welcome-nils',
    accountId: nils,
    tenantId: 1,
    contentId: 103,
    role: sessionRole.guest,
  }),
  // Leads to a session that has run out.
  invitation({id: 505, token: 'locked-ben', accountId: ben, tenantId: 1, contentId: 104}),
  invitation({id: 506, token: 'facade-ben', accountId: ben, tenantId: 1, contentId: 106}),
];

/** Takes the user into the session. */
export const joinSession = (world: World, session: Session, account: Account, role: number) => {
  // Somebody who already has a role keeps it; the role passed in is then ignored.
  if (roleIn(world, session, account.id) !== undefined) {
    return;
  }
  // An older entry of the same user is dropped first, so that nobody stands in the list twice.
  session.participants = [
    ...session.participants.filter(({userId}) => userId !== account.id),
    {userId: account.id, role, isDeleted: false},
  ];
};
