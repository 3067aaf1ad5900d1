/** The role names that the signed-in user's record carries. */
export const TenantRole = {
  AIAdmin: 'AIAdmin',
  AIUser: 'AIUser',
  Guest: 'Guest',
  LabelingAdmin: 'LabelingAdmin',
  SessionAdmin: 'SessionAdmin',
  SystemAdmin: 'SystemAdmin',
  TenantAdmin: 'TenantAdmin',
  TenantBillingAdmin: 'TenantBillingAdmin',
  User: 'User',
} as const;

/** The role of a user within one session. */
export enum SessionUserRole {
  Collaborator = 0,
  Owner = 1,
  AIUser = 2,
  Reviewer = 3,
  Viewer = 4,
  Labeler = 5,
  Approver = 6,
  SessionGuest = 7,
}

/** The role of a user within a folder of the sessions directory. */
export enum SessionsFolderUserRole {
  Collaborator = 0,
  Owner = 1,
  Viewer = 2,
  SessionGuest = 3,
}

/** The tenant's roles as the user search knows them. */
export enum UserRole {
  SessionAdmin = 2,
  TenantAdmin = 4,
  BillingAdmin = 5,
  User = 6,
  Guest = 8,
  AIAdmin = 9,
  LabelingAdmin = 10,
  ViewingAdmin = 11,
  BillingSettingsAdmin = 12,
}

/** Guests are missing: each tenant has its own word for them. */
export const UserRoleName: Partial<Record<keyof typeof UserRole, string>> = {
  SessionAdmin: 'Session Admin',
  TenantAdmin: 'Tenant Admin',
  BillingAdmin: 'Billing Admin',
  User: 'User',
  AIAdmin: 'AI Admin',
  LabelingAdmin: 'Labeling Admin',
  ViewingAdmin: 'Viewing Admin',
  BillingSettingsAdmin: 'BillingSettings Admin',
};

export const DEFAULT_SELECTED_ROLES: UserRole[] = Object.values(UserRole).filter(
  role => typeof role === 'number',
);

/** `guestName` is the tenant's word for guests. Codes without a name are left out. */
export const getUserRoleNamesFromUserRoles = (roles: UserRole[], guestName?: string): string[] =>
  roles.flatMap(role => {
    const name =
      role === UserRole.Guest ? guestName : UserRoleName[UserRole[role] as keyof typeof UserRole];
    return name || [];
  });

export const getUserRoleNamesList = (guestName?: string): string[] =>
  getUserRoleNamesFromUserRoles(DEFAULT_SELECTED_ROLES, guestName);

/** The tenant's word for guests comes first, even where it is the name of another role. */
export const getUserRolesFromUserRoleNames = (names: string[], guestName?: string): UserRole[] =>
  names.flatMap(name =>
    name === guestName
      ? UserRole.Guest
      : DEFAULT_SELECTED_ROLES.filter(
          role => UserRoleName[UserRole[role] as keyof typeof UserRole] === name,
        ),
  );
