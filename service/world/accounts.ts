import type {Account, Membership, TenantRole} from './types';

/** All codes of what a user may do in a tenant; there is no 8. */
const everything = Array.from({length: 57}, (_, index) => index + 1).filter(code => code !== 8);
const permission = {createSessions: 1, createFolders: 19};
const ordinary = [permission.createSessions, permission.createFolders];

const member = (
  tenantId: number,
  role: TenantRole = 'User',
  permissions = ordinary,
  state: Membership['state'] = 'active',
): Membership => ({tenantId, role, permissions, state});

type Seed = Pick<Account, 'id' | 'name' | 'email' | 'memberships'> & Partial<Account>;

const account = (seed: Seed): Account => ({
  guid: `00000000-0000-4000-8000-${String(seed.id).padStart(12, '0')}`,
  userName: seed.email,
  firstName: null,
  lastName: null,
  phoneNumber: null,
  avatarPath: null,
  isTwoFactorEnabled: false,
  isDeleted: false,
  password: null,
  signature: null,
  ...seed,
  profile: {
    Institution: null,
    Settings: null,
    Address: null,
    DateOfBirth: null,
    Gender: null,
    SystemOfMeasure: null,
    EmployeeId: null,
    NotificationsSettings: {ChatNotificationsEnabled: true},
    ...seed.profile,
  },
});

const writtenName = (id: number, name: string) => ({
  Id: id,
  Type: 1,
  Value: `<svg xmlns="http://www.w3.org/2000/svg" height="100" width="300"><text fill="black" font-family="Mr Dafoe" font-style="italic" font-size="20" x="50%" y="55%" text-anchor="middle">${name}</text></svg>`,
});

export const createAccounts = (): Account[] => [
  account({
    id: 11,
    name: 'Ann Berger',
    firstName: 'Ann',
    lastName: 'Berger',
    email: 'ann.berger@example.com',
    phoneNumber: '4915112345678',
    avatarPath: '/files/people/ann.jpg',
    signature: writtenName(1, 'Ann Berger'),
    memberships: [
      member(1, 'TenantAdmin', everything),
      member(2, 'TenantAdmin', everything),
      member(3, 'TenantAdmin', everything),
      member(4),
      member(5),
      member(6),
      member(7),
      member(8, 'User', ordinary, 'activatable'),
      member(9, 'User', ordinary, 'disabled'),
      member(10),
    ],
    profile: {
      Institution: 'Highroof',
      Settings: null,
      Address: {
        Id: 1,
        Line1: 'Gable Street 4',
        Line2: '',
        City: 'Ridgeton',
        State: '',
        PostalCode: '10115',
        Country: 'DE',
      },
      DateOfBirth: '04/17/1984',
      Gender: 2,
      SystemOfMeasure: 0,
      EmployeeId: 'HR-0042',
      NotificationsSettings: {ChatNotificationsEnabled: true},
    },
  }),
  account({
    id: 12,
    name: 'Ben Okafor',
    firstName: 'Ben',
    lastName: 'Okafor',
    email: 'ben.okafor@example.com',
    avatarPath: '/files/people/ben.jpg',
    memberships: [member(1)],
  }),
  account({
    id: 13,
    name: 'Maria del Carmen Soto',
    firstName: 'Maria del Carmen',
    lastName: 'Soto',
    email: 'maria.soto@example.com',
    avatarPath: '/files/people/maria.jpg',
    memberships: [member(2), member(3)],
  }),
  // A name of one word and nothing else filled in. Has policies to accept in both tenants.
  account({id: 14, name: 'Tuan', email: 'tuan@example.com', memberships: [member(1), member(2)]}),
  account({
    id: 15,
    name: 'Gus Lindqvist',
    firstName: 'Gus',
    lastName: 'Lindqvist',
    email: 'gus.lindqvist@example.com',
    memberships: [member(1, 'Guest', [])],
  }),
  // Signed up by somebody else, without an e-mail address of her own.
  account({
    id: 16,
    name: 'olga.stein@noaddress.example',
    email: 'olga.stein@noaddress.example',
    phoneNumber: '4940555123',
    memberships: [member(2), member(3)],
    profile: {
      Institution: null,
      Settings: null,
      Address: {Id: 2, Line1: 'Quay Lane 7', City: 'Harbour', PostalCode: '20457', Country: 'DE'},
      DateOfBirth: '02/11/1948',
      Gender: 2,
      SystemOfMeasure: 0,
      EmployeeId: null,
      NotificationsSettings: {ChatNotificationsEnabled: true},
    },
  }),
  account({id: 17, name: 'Nils Neumann', email: 'nils.neumann@example.com', memberships: []}),
  account({
    id: 18,
    name: 'Petra Holm',
    email: 'petra.holm@example.com',
    isDeleted: true,
    memberships: [member(1), member(2)],
  }),
];

/** Somebody whom nobody signs in as: they only take part in calls. */
export const createPlayedAccount = (id: number, name: string, tenantId: number): Account =>
  account({
    id,
    name,
    email: `${name.toLowerCase().replace(/[^a-z]+/g, '.')}@example.com`,
    memberships: [member(tenantId)],
  });

/** Somebody who is invited by an address that nobody here has: known by it until a name is given. */
export const createInvitedAccount = (id: number, address: string): Account =>
  account({
    id,
    name: address,
    email: address.includes('@') ? address : `${address}@noaddress.example`,
    phoneNumber: address.includes('@') ? null : address,
    memberships: [],
  });
