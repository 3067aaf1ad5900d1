import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const homeScreens: ScreenTable = {
  [routes.Tiles]: lazyScreen(() => import('./MainPageNavigation')),
};
