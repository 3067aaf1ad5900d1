/*
 * Gathers the signed-in user's session permissions and two tenant settings into the rights that
 * getUserActions works with. Unset settings become false. Each render returns a new object, so it
 * doesn't suit a dependency list or a memoized prop.
 */
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {UserItemRights} from './userActions';

export const useUserItemRights = (): UserItemRights => {
  const {showHealthData, isSessionGuestRoleEnabled} = useAppSelector(tenantSettingsSelector);
  return {
    mayInvite: useAppSelector(userSessionPermissionSelector(SessionPermission.InviteUsers)),
    mayChangeRoles: useAppSelector(userSessionPermissionSelector(SessionPermission.ChangeUserRole)),
    maySeeHealthData: useAppSelector(
      userSessionPermissionSelector(SessionPermission.SeeHealthData),
    ),
    isHealthDataShown: Boolean(showHealthData),
    isGuestRoleEnabled: Boolean(isSessionGuestRoleEnabled),
  };
};
