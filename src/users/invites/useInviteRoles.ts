/*
 * Builds the role options for invitations from the tenant settings: Collaborator, Viewer and,
 * where enabled, the session guest under its configured display name. The result is memoized, so
 * its references hold until one of those two settings changes.
 */
import {useMemo} from 'react';
import {SessionUserRole} from '@/core/permissions/roles';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {getSessionRoleName} from '../sessionRoleName';

export type InviteRoleOption = {name: string; value: SessionUserRole};

/** The roles that can be given to those who are invited; the first is the usual one. */
export const useInviteRoles = () => {
  const {isSessionGuestRoleEnabled, sessionGuestRoleDisplayName} =
    useAppSelector(tenantSettingsSelector);
  return useMemo(() => {
    // Returned as well, because an existing invite may hold a role that is not among those
    // offered.
    const toOption = (value: SessionUserRole): InviteRoleOption => ({
      name: getSessionRoleName(value, sessionGuestRoleDisplayName),
      value,
    });
    const offered = [SessionUserRole.Collaborator, SessionUserRole.Viewer];
    const roles = isSessionGuestRoleEnabled ? [...offered, SessionUserRole.SessionGuest] : offered;
    return {userRoles: roles.map(toOption), toOption};
  }, [isSessionGuestRoleEnabled, sessionGuestRoleDisplayName]);
};
