/*
 * Maps user routes to screens behind dynamic imports, so their modules load on demand.
 */
import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const usersScreens: ScreenTable = {
  [routes.Users]: lazyScreen(() => import('./UsersNavigation')),
  [routes.UsersList]: lazyScreen(() => import('./list/UsersListContainer')),
};
