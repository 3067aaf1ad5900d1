import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const conferenceScreens: ScreenTable = {
  [routes.SessionCall]: lazyScreen(
    () => import('./screens/inCall/SessionConferenceWrapperContainer'),
  ),
  [routes.SessionPreCall]: lazyScreen(() => import('./preCall/SessionPreCallContainer')),
};
