/*
 * Joins the developer screens with three settings screens in one route table; their imports sit
 * inside functions, so building the table loads none of the three.
 */
import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {developerScreens} from './developer/developerScreens';

export const settingsScreens: ScreenTable = {
  ...developerScreens,
  [routes.AppSettings]: lazyScreen(() => import('./appSettings/AppSettingsContainer')),
  [routes.SwitchTenant]: lazyScreen(() => import('./switchTenant/SwitchTenantContainer')),
  [routes.UserSettings]: lazyScreen(() => import('./userSettings/UserSettingsNavigation')),
};
