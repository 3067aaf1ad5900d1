import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const settingsScreens: ScreenTable = {
  [routes.SwitchTenant]: lazyScreen(() => import('./tenantSwitch/SwitchTenantContainer')),
};
