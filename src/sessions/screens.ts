import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const sessionsScreens = {
  [routes.Sessions]: lazyScreen(() => import('./list/SessionListWrapper')),
  [routes.TenantSessions]: lazyScreen(() => import('./report/TenantSessionsNavigation')),
} satisfies ScreenTable;
