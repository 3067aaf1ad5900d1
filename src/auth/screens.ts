import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {HomeContainer} from './landing/HomeContainer';

export const authScreens: ScreenTable = {
  // Not fetched on demand: it is the first thing that a new user sees.
  [routes.Home]: HomeContainer,
  [routes.LoginWithInvite]: lazyScreen(() => import('./invitation/LoginWithInviteContainer')),
  [routes.TenantList]: lazyScreen(() => import('./tenants/TenantListScreenContainer')),
};
