import type {ReactNode} from 'react';
import {useAppSelector} from '@/core/store/hooks';
import {userSessionPermissionSelector, userTenantPermissionSelector} from './permissionChecks';
import type {SessionPermission, TenantPermission} from './permissionCodes';

type GateProps<Permission> = {permission: Permission; children: ReactNode};

/** Shows its children only to those whom the tenant permits it. */
export const HasUserTenantPermission = ({permission, children}: GateProps<TenantPermission>) =>
  useAppSelector(userTenantPermissionSelector(permission)) ? children : null;

/** Shows its children only to those who have the right in the open session. */
export const HasUserSessionPermission = ({permission, children}: GateProps<SessionPermission>) =>
  useAppSelector(userSessionPermissionSelector(permission)) ? children : null;
