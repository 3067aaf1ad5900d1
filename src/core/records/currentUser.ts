/** The signed-in user, stored exactly as the service sends it. */
export type CurrentUser = {
  Id: number;
  IdentityGuid: string;
  Name: string;
  FirstName?: string | null;
  LastName?: string | null;
  Email: string;
  AvatarUrl?: string | null;
  TenantId: number;
  TenantRole: string;
  /** Null until the user has chosen one. */
  SystemOfMeasure?: number | null;
  /** "MM/DD/YYYY" */
  DateOfBirth?: string | null;
  Gender?: number | null;
  EmployeeId?: string | null;
  PhoneNumber?: string | null;
  Institution?: unknown;
  Settings?: unknown;
  Address?: UserAddress | null;
  NotificationsSettings?: {ChatNotificationsEnabled: boolean} | null;
  Signature?: {Value: string} | null;
};

export type UserAddress = {
  Line1?: string;
  Line2?: string;
  City?: string;
  State?: string;
  PostalCode?: string;
  Country?: string;
  Id?: number;
};

/** Names whose waiting work it is. Each tenant gives its users ids of its own. */
export const getWorkOwner = ({Id, TenantId}: Pick<CurrentUser, 'Id' | 'TenantId'>) =>
  `${TenantId}-${Id}`;
