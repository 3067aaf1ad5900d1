/** An account at the identity server. One account can belong to many tenants. */
export type Account = {
  id: number;
  guid: string;
  userName: string;
  email: string;
  name: string;
  firstName: string | null;
  lastName: string | null;
  phoneNumber: string | null;
  /** Path of the picture on this service, or nothing. */
  avatarPath: string | null;
  isTwoFactorEnabled: boolean;
  isDeleted: boolean;
  /** Hashed; an account without one signs in by a press on its name. */
  password: string | null;
  profile: Profile;
  signature: Signature | null;
  memberships: Membership[];
};

/** What the user can change in the settings; sent and taken in the service's own spelling. */
export type Profile = {
  Institution: unknown;
  Settings: unknown;
  Address: Record<string, unknown> | null;
  /** "MM/DD/YYYY" */
  DateOfBirth: string | null;
  Gender: number | null;
  /** 0 metric, 1 imperial */
  SystemOfMeasure: number | null;
  EmployeeId: string | null;
  NotificationsSettings: {ChatNotificationsEnabled: boolean};
};

export type Signature = {Id: number; Value: string; Type: number};

export type TenantRole =
  | 'AIAdmin'
  | 'AIUser'
  | 'Guest'
  | 'LabelingAdmin'
  | 'SessionAdmin'
  | 'SystemAdmin'
  | 'TenantAdmin'
  | 'TenantBillingAdmin'
  | 'User';

export type Membership = {
  tenantId: number;
  role: TenantRole;
  /** Codes of what the user may do in this tenant. */
  permissions: number[];
  /** "activatable": disabled, but the user can ask to be let in again. */
  state: 'active' | 'disabled' | 'activatable';
};

export type Tenant = {
  id: number;
  name: string;
  subdomain: string;
  settings: Record<string, unknown>;
  storages: {StorageGroupId: number; IsDefault: boolean; Name: string; TenantId: number}[];
  /** So many sessions a user may create before an administrator has to agree; null: any number. */
  creationLimit: number | null;
  /** What its operators announce. Times are in UTC, between tags. */
  maintenanceMessage: string;
  /** How the tenant answers everybody, for trying out refusals. */
  door: 'open' | 'needsTwoFactor' | 'restricted' | 'broken';
};

/** What an invitation link leads to. */
export type Invitation = {
  id: number;
  token: string;
  /** Nobody yet, when the address belongs to no account. */
  accountId: number | null;
  tenantId: number;
  contentId: number;
  /** "refused": the account is right, but the session takes nobody in any more. */
  state: 'waiting' | 'accepted' | 'refused';
  senderId: number;
  /** The e-mail address or phone number that it was sent to. */
  address: string;
  role: number;
  createdOn: string;
  startDate: string;
  /** Null: it never ends. */
  endDate: string | null;
  password: string | null;
};

/** An invitation on its way outside the app. */
export type SentMessage = {kind: 'mail' | 'sms'; to: string; text: string; link: string};

export type Policy = {id: number; tenantId: number; name: string; text: string};

/** In the unit that the service keeps for its kind. */
export type Measurement = {
  userId: number;
  measureId: number;
  value: number;
  createdOn: string;
  /** The kind of store or device that it came from; null when the user typed it. */
  vendorType: number | null;
};

export type Participant = {
  userId: number;
  role: number;
  /** Has left or was removed; the others still see the name beside what was said and done. */
  isDeleted: boolean;
};

export type Session = {
  id: number;
  tenantId: number;
  name: string;
  ownerId: number;
  createdOn: string;
  thumbnailPath: string | null;
  isActive: boolean;
  /** 0 created, 1 waits for an administrator, 2 rejected */
  contentStatus: number;
  activations: number;
  participants: Participant[];
  /** Each user may keep a session in a folder of their own. */
  folderIds: number[];
  isDeleted: boolean;
};

export type FolderMember = {userId: number; role: number; permissions: number[]};

export type SessionsFolder = {
  id: number;
  tenantId: number;
  name: string;
  ownerId: number;
  members: FolderMember[];
  isDeleted: boolean;
};
