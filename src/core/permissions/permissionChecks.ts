import {userSessionPermissionsLevelSelector} from '@/core/selectors/sessionSelectors';
import {userTenantPermissionsLevelSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import type {SessionPermission, TenantPermission} from './permissionCodes';

// Each check reads one list that the service sent. Where a screen needs a combination, such as an
// own page or a right over all pages, it combines the answers itself.

export const checkUserPermission = (permissions: ReadonlySet<number>, code: number): boolean =>
  permissions.has(code);

export const userTenantPermissionSelector = (code: TenantPermission) => (state: RootState) =>
  checkUserPermission(userTenantPermissionsLevelSelector(state), code);

/** Outside a session nothing is permitted. */
export const userSessionPermissionSelector = (code: SessionPermission) => (state: RootState) =>
  checkUserPermission(userSessionPermissionsLevelSelector(state), code);

/** For the user's rights that a folder of the sessions directory carries. */
export const userFolderPermissionSelector = (
  permissions: readonly number[] | null | undefined,
  code: number,
): boolean => permissions?.includes(code) ?? false;
