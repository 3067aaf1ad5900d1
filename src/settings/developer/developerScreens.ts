import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const developerScreens: ScreenTable = {
  [routes.GeneralSettings]: lazyScreen(() => import('./general/GeneralSettingsContainer')),
  [routes.ApiSettings]: lazyScreen(() => import('./endpoints/ApiSettingsContainer')),
  [routes.IdentityServerSettings]: lazyScreen(
    () => import('./endpoints/IdentityServerSettingsContainer'),
  ),
  [routes.VideobridgeSettings]: lazyScreen(
    () => import('./endpoints/VideobridgeSettingsContainer'),
  ),
  [routes.Storybook]: lazyScreen(async () => ({
    default: (await import('@/ui/catalogue/StorybookUIRoot')).StorybookUIRoot,
  })),
};
