import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const formsScreens: ScreenTable = {
  [routes.Forms]: lazyScreen(() => import('./FormNavigation')),
};
