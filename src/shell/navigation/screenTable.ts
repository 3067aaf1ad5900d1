import {authScreens} from '@/auth/screens';
import {calendarScreens} from '@/calendar/screens';
import {lazyScreen, type Screen, type ScreenTable} from '@/core/navigation/lazyScreen';
import type {RouteName} from '@/core/navigation/routes';
import {healthScreens} from '@/health/screens';
import {homeScreens} from '@/home/screens';
import {pagesScreens} from '@/pages/screens';
import {sessionScreens} from '@/session/screens';
import {sessionsScreens} from '@/sessions/screens';
import {settingsScreens} from '@/settings/screens';
import {prerequisitesScreens} from '../prerequisites/screens';

const screenTable: ScreenTable = {
  ...authScreens,
  ...settingsScreens,
  ...prerequisitesScreens,
  ...sessionsScreens,
  ...sessionScreens,
  ...pagesScreens,
  ...calendarScreens,
  ...homeScreens,
  ...healthScreens,
};

const MissingScreen = lazyScreen(() => import('./MissingScreen'));

export const hasScreen = (route: RouteName) => route in screenTable;

/** What a route shows. One whose feature isn't there yet says so and leads back. */
export const getScreen = (route: RouteName): Screen => screenTable[route] ?? MissingScreen;
