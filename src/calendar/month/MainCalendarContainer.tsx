import {addMonths} from 'date-fns/addMonths';
import {startOfMonth} from 'date-fns/startOfMonth';
import {useCallback, useMemo, useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {moveToDay} from '@/ui/components/inputs/dates';
import {toDayKey, toMonthKey} from '../records/calendarEventsByDay';
import {useShownCalendars} from '../shownCalendars/useShownCalendars';
import {getDayMarks, getEventsOfDay} from './dayMarks';
import {MainCalendar} from './MainCalendar';
import {useCalendarUpdates} from './useCalendarUpdates';
import {useMonthEvents} from './useMonthEvents';

/** The shorter side of a tablet, at least. */
const TABLET_SIDE = 600;

const nobody: number[] = [];

type MainCalendarContainerProps = {route: {params?: {withGoBack?: boolean}}};

const MainCalendarContainer = ({route}: MainCalendarContainerProps) => {
  const isOffline = useAppSelector(isOfflineModeSelector);
  const {width, height} = useWindowDimensions();
  const isLandscapePhone = height < width && height < TABLET_SIDE;
  const [isExpanded, setIsExpanded] = useState(true);
  /** Its time of day is that of the choice. The shown month is always that of this day. */
  const [selectedDay, setSelectedDay] = useState(() => new Date());

  const {
    calendars,
    shownOwners,
    isLoading,
    hasLoaded,
    loadCalendars,
    onChangeSelectCalendarsModal,
  } = useShownCalendars(isOffline);
  const owners = isOffline ? nobody : shownOwners;
  useCalendarUpdates(owners);
  const month = useMonthEvents({
    month: toMonthKey(selectedDay),
    calendars,
    shownOwners: owners,
    isOffline,
  });
  const marks = useMemo(() => getDayMarks(month.shownDays), [month.shownDays]);
  const dayKey = toDayKey(selectedDay);
  const events = useMemo(() => getEventsOfDay(month.shownDays, dayKey), [month.shownDays, dayKey]);

  const selectDay = useCallback(
    (day: number | Date) => setSelectedDay(moveToDay(new Date(), new Date(day))),
    [],
  );
  const moveMonth = useCallback(
    (step: number) =>
      setSelectedDay(day => moveToDay(new Date(), startOfMonth(addMonths(day, step)))),
    [],
  );

  const reload = () => {
    // Without any, a pull would ask for nothing at all.
    if (calendars.length === 0) {
      loadCalendars();
    }
    void month.reload();
  };

  return (
    <MainCalendar
      withGoBack={route.params?.withGoBack}
      isOffline={isOffline}
      isLandscapePhone={isLandscapePhone}
      isExpanded={isExpanded}
      toggleExpanded={() => setIsExpanded(!isExpanded)}
      calendars={calendars}
      shownOwners={shownOwners}
      onChangeSelectCalendarsModal={onChangeSelectCalendarsModal}
      selectedDay={selectedDay}
      selectDay={selectDay}
      moveMonth={moveMonth}
      marks={marks}
      events={events}
      isLoading={!isOffline && (isLoading || month.isLoading)}
      isIncomplete={!isOffline && (!hasLoaded || month.isIncomplete)}
      reload={reload}
      createEvent={() =>
        navigateToRoute(routes.CreateCalendarEvent, {currentDate: selectedDay.toISOString()})
      }
    />
  );
};

export default MainCalendarContainer;
