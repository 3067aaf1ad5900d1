import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {usePreventGoBack} from '@/ui/hooks/usePreventGoBack';
import {LoadingSession} from './screen/LoadingSession';

/** The way back would leave a session behind that goes on opening, and no other opens until it has. */
const SessionPlaceholder = () => {
  usePreventGoBack();
  return <LoadingSession />;
};

export const sessionScreens: ScreenTable = {
  [routes.Session]: lazyScreen(() => import('./screen/SessionNavigation'), SessionPlaceholder),
  [routes.TrackingMap]: lazyScreen(() => import('./tracking/TrackingMapContainer')),
  [routes.ContentMetadata]: lazyScreen(() => import('./metadata/ContentMetadataContainer')),
  [routes.SessionSettings]: lazyScreen(() => import('./settings/SessionSettingsContainer')),
};
