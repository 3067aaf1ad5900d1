import type {ReactNode} from 'react';
import {useAppSelector} from '@/core/store/hooks';
import {userTenantPermissionSelector} from './permissionChecks';
import type {TenantPermission} from './permissionCodes';

type GateProps = {permission: TenantPermission; children: ReactNode};

/** Shows its children only to those whom the tenant permits it. */
export const HasUserTenantPermission = ({permission, children}: GateProps) =>
  useAppSelector(userTenantPermissionSelector(permission)) ? children : null;
