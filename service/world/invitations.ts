import type {Invitation} from './types';

export const createInvitations = (): Invitation[] => [
  {id: 501, token: 'welcome-ben', accountId: 12, tenantId: 1, contentId: 103, state: 'waiting'},
  {id: 502, token: 'welcome-maria', accountId: 13, tenantId: 2, contentId: 201, state: 'waiting'},
  // Belongs to no tenant before he follows the link.
  {id: 504, token: 'welcome-nils', accountId: 17, tenantId: 1, contentId: 103, state: 'waiting'},
  {id: 503, token: 'too-late-ben', accountId: 12, tenantId: 1, contentId: 103, state: 'refused'},
];
