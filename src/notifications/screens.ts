import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const notificationsScreens = {
  [routes.Notifications]: lazyScreen(() => import('./screen/NotificationsContainer')),
} satisfies ScreenTable;
