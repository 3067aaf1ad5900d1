import type {ReactNode} from 'react';
import type {TenantSettings} from '@/core/records/tenantSettings';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';

type HasTenantSettingsProps = {
  /** The settings are empty until the service has sent them. */
  condition: (settings: Partial<TenantSettings>) => unknown;
  children?: ReactNode;
};

/** Shows its content only to tenants whose settings pass the condition. */
export const HasTenantSettings = ({condition, children}: HasTenantSettingsProps) =>
  condition(useAppSelector(tenantSettingsSelector)) ? children : null;
