/*
 * Merges the screen tables of the features into one, wraps each screen and hands the result to
 * nameScreens, so that navigators can ask for a component by its route. All of this happens while
 * the module loads and nothing is exported: it is imported for its effect, and RootNavigation does
 * so before its other imports.
 */
import {authScreens} from '@/auth/screens';
import {calendarScreens} from '@/calendar/screens';
import {chatScreens} from '@/chat/screens';
import {conferenceScreens} from '@/conference/screens';
import type {ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';
import {nameScreens} from '@/core/navigation/screens';
import {formsScreens} from '@/forms/screens';
import {healthScreens} from '@/health/screens';
import {homeScreens} from '@/home/screens';
import {notificationsScreens} from '@/notifications/screens';
import {pagesScreens} from '@/pages/screens';
import {prerequisitesScreens} from '@/prerequisites/screens';
import {sessionScreens} from '@/session/screens';
import {sessionsScreens} from '@/sessions/screens';
import {settingsScreens} from '@/settings/screens';
import {trainingScreens} from '@/training/screens';
import {withErrorBoundary} from '@/ui/components/errors';
import {withSides} from '@/ui/components/layout/BetweenSides';
import {usersScreens} from '@/users/screens';

/**
 * In a spread the later table wins, so a route that stands in two tables silently keeps the
 * component of the lower one.
 */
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
  ...notificationsScreens,
  ...trainingScreens,
  ...homeScreens,
  ...healthScreens,
};

/** They fill the window to its edges, or hold screens that look after themselves. */
const widest = new Set<string>([
  routes.Home,
  routes.AppPrerequisites,
  routes.TileList,
  routes.SelectChat,
  routes.OpenMedia,
  routes.TenantSessions,
  routes.Calendar,
  routes.UserSettings,
  routes.Session,
  routes.Forms,
  routes.Pages,
  routes.Users,
  routes.SessionTariningMaterials,
  routes.QuestionInfoMedia,
  routes.SelectedPageModal,
  routes.SessionLidar,
  routes.SessionPreCall,
  routes.SessionCall,
]);

/** An error in one screen leaves the others alone. No screen needs a boundary of its own for that. */
const guardedScreens: ScreenTable = Object.fromEntries(
  Object.entries(screens).map(([route, Screen]) => {
    // Wrapped once, while loading: a wrapper made during a render would be a new component type
    // each time, and React would mount the screen afresh. The boundary goes inside the sides, so
    // what it draws after an error lies between them too.
    const Guarded = withErrorBoundary(Screen);
    return [route, widest.has(route) ? Guarded : withSides(Guarded)];
  }),
);

nameScreens(guardedScreens);
