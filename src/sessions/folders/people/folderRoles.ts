import {SessionsFolderUserRole} from '@/core/permissions/roles';
import type {TenantSettings} from '@/core/records/tenantSettings';

export type FolderRoleOption = {name: string; value: SessionsFolderUserRole};

/** The roles that can be given in a shared folder; the first is the usual one. */
export const getFolderRoles = ({
  isSessionGuestRoleEnabled,
  sessionGuestRoleDisplayName = 'Session guest',
}: Partial<TenantSettings>): FolderRoleOption[] => [
  {name: 'Collaborator', value: SessionsFolderUserRole.Collaborator},
  {name: 'Viewer', value: SessionsFolderUserRole.Viewer},
  ...(isSessionGuestRoleEnabled
    ? [{name: sessionGuestRoleDisplayName, value: SessionsFolderUserRole.SessionGuest}]
    : []),
];

/** As the service sends it; it goes back whole when its role changes. */
export type SessionsFolderUser = {
  Id: number;
  Name: string;
  AvatarUrl?: string | null;
  IsAccountDeleted?: boolean;
  Role: SessionsFolderUserRole;
};
