/*
 * Maps the developer routes to screens whose modules are imported through functions, so listing a
 * screen here does not load it.
 */
import {rareScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

/**
 * The imported module must offer its screen as default; Storybook has a named export, hence the
 * wrapping object.
 */
export const developerScreens: ScreenTable = {
  [routes.GeneralSettings]: rareScreen(() => import('./general/GeneralSettingsContainer')),
  [routes.ApiSettings]: rareScreen(() => import('./endpoints/ApiSettingsContainer')),
  [routes.IdentityServerSettings]: rareScreen(
    () => import('./endpoints/IdentityServerSettingsContainer'),
  ),
  [routes.VideobridgeSettings]: rareScreen(
    () => import('./endpoints/VideobridgeSettingsContainer'),
  ),
  [routes.Storybook]: rareScreen(async () => ({
    default: (await import('@/ui/catalogue/StorybookUIRoot')).StorybookUIRoot,
  })),
};
