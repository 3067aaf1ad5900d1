import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const sessionsScreens = {
  [routes.Sessions]: lazyScreen(() => import('./list/SessionListWrapper')),
} satisfies ScreenTable;
