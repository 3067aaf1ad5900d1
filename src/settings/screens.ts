import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {developerScreens} from './developer/developerScreens';

export const settingsScreens: ScreenTable = {
  ...developerScreens,
  [routes.SwitchTenant]: lazyScreen(() => import('./tenantSwitch/SwitchTenantContainer')),
};
