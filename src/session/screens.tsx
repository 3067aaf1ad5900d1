import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {LoadingSession} from './screen/LoadingSession';

export const sessionScreens: ScreenTable = {
  [routes.Session]: lazyScreen(
    () => import('./screen/SessionNavigation'),
    // Named only when drawn: the start needn't load it.
    () => <LoadingSession />,
  ),
  [routes.TrackingMap]: lazyScreen(() => import('./tracking/TrackingMapContainer')),
  [routes.ContentMetadata]: lazyScreen(() => import('./metadata/ContentMetadataContainer')),
  [routes.SessionSettings]: lazyScreen(() => import('./settings/SessionSettingsContainer')),
};
