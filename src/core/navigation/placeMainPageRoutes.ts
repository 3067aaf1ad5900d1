import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {placeRoute} from './parentRoutes';
import {type RouteName, routes} from './routes';

/** A tenant with the tiles page has these screens inside that page, others beside it. */
const placesWithoutTiles: [RouteName, RouteName][] = [
  [routes.Sessions, routes.AppTabs],
  [routes.Calendar, routes.AppOutsideSession],
  [routes.TrainingMaterialsTile, routes.AppOutsideSession],
];

export const placeMainPageRoutes = (getState: () => RootState) => {
  for (const [name, parent] of placesWithoutTiles) {
    placeRoute(name, () =>
      tenantSettingsSelector(getState()).isNewMainPageViewEnabled ? routes.Tiles : parent,
    );
  }
};
