import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const chatScreens: ScreenTable = {
  [routes.Chat]: lazyScreen(() => import('./ChatWrapper')),
};
