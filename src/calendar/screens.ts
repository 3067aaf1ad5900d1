import {lazyScreen, type ScreenTable} from '@/core/navigation/lazyScreen';
import {routes} from '@/core/navigation/routes';

export const calendarScreens: ScreenTable = {
  [routes.Calendar]: lazyScreen(() => import('./CalendarNavigator')),
  [routes.MainCalendar]: lazyScreen(() => import('./month/MainCalendarContainer')),
  [routes.CreateCalendarEvent]: lazyScreen(() => import('./eventForm/CreateEventsContainer')),
  [routes.CalendarSelectedEvent]: lazyScreen(
    () => import('./selectedEvent/SelectedEventContainer'),
  ),
};
