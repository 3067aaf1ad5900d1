/*
 * Ties the routes of the pages area to the components that draw them, for the navigation to look
 * up.
 */
import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

/**
 * Each import stands inside a function, so building this table loads no screen. A static import of
 * a container here would undo that.
 */
export const pagesScreens: ScreenTable = {
  [routes.Pages]: lazyScreen(() => import('./PagesNavigation')),
  [routes.PageList]: lazyScreen(() => import('./PagesContainer')),
  [routes.DiscussPage]: lazyScreen(() => import('./details/DiscussPageContsiner')),
  [routes.InfoPage]: lazyScreen(() => import('./details/InfoPageContainer')),
  [routes.SessionLidar]: lazyScreen(() => import('./lidar/SessionLidarContainer')),
  [routes.MediaListTile]: lazyScreen(() => import('./allMedia/MediaListContainer')),
  [routes.OpenMedia]: lazyScreen(() => import('./allMedia/openedMedia/OpenedMediaContainer')),
  [routes.SelectedPageModal]: lazyScreen(() => import('./viewer/SelectedPageContainer')),
};
