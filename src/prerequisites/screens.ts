import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const prerequisitesScreens: ScreenTable = {
  [routes.AppPrerequisites]: lazyScreen(() => import('./AppPrerequisitesNavigation')),
  [routes.ForceUpdatePreview]: lazyScreen(() => import('./forceUpdate/ForceUpdateContainer')),
};
