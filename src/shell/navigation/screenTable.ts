import {authScreens} from '@/auth/screens';
import {calendarScreens} from '@/calendar/screens';
import {chatScreens} from '@/chat/screens';
import {conferenceScreens} from '@/conference/screens';
import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {nameScreens} from '@/core/navigation/screens';
import {formsScreens} from '@/forms/screens';
import {healthScreens} from '@/health/screens';
import {homeScreens} from '@/home/screens';
import {pagesScreens} from '@/pages/screens';
import {prerequisitesScreens} from '@/prerequisites/screens';
import {sessionScreens} from '@/session/screens';
import {sessionsScreens} from '@/sessions/screens';
import {settingsScreens} from '@/settings/screens';
import {withErrorBoundary} from '@/ui/components/errors';
import {usersScreens} from '@/users/screens';

const screens: ScreenTable = {
  ...authScreens,
  ...settingsScreens,
  ...prerequisitesScreens,
  ...sessionsScreens,
  ...sessionScreens,
  ...pagesScreens,
  ...formsScreens,
  ...chatScreens,
  ...usersScreens,
  ...conferenceScreens,
  ...calendarScreens,
  ...homeScreens,
  ...healthScreens,
};

/** One whose feature isn't there yet says so and leads back. */
const MissingScreen = lazyScreen(() => import('./MissingScreen'));

/** An error in one screen leaves the others alone. No screen needs a boundary of its own for that. */
const guardedScreens: ScreenTable = Object.fromEntries(
  Object.entries(screens).map(([route, Screen]) => [route, withErrorBoundary(Screen)]),
);

nameScreens(guardedScreens, MissingScreen);
