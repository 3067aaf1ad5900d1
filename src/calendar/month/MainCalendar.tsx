import {StyleSheet, View} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import {AppHeader} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import {EventList} from '../day/EventList';
import type {CalendarEventSummary, SubscribedCalendar} from '../records/calendarRecords';
import {SelectCalendarsContainer} from '../shownCalendars/SelectCalendarsContainer';
import {CalendarDatePickerContainer} from './CalendarDatePickerContainer';
import type {CalendarDayMarks} from './dayMarks';
import {MonthGrid} from './MonthGrid';

type MainCalendarProps = {
  withGoBack?: boolean;
  isOffline: boolean;
  isLandscapePhone: boolean;
  isExpanded: boolean;
  toggleExpanded: () => void;
  calendars: SubscribedCalendar[];
  shownOwners: number[];
  onChangeSelectCalendarsModal: (ownerIds: number[], droppedOwner?: number) => void;
  selectedDay: Date;
  selectDay: (day: number | Date) => void;
  moveMonth: (step: number) => void;
  marks: CalendarDayMarks;
  events: CalendarEventSummary[];
  isLoading: boolean;
  isIncomplete: boolean;
  reload: () => void;
  createEvent: () => void;
};

export const MainCalendar = ({
  withGoBack,
  isOffline,
  isLandscapePhone,
  isExpanded,
  toggleExpanded,
  calendars,
  shownOwners,
  onChangeSelectCalendarsModal,
  selectedDay,
  selectDay,
  moveMonth,
  marks,
  events,
  isLoading,
  isIncomplete,
  reload,
  createEvent,
}: MainCalendarProps) => {
  const {bottom} = useInsets();
  return (
    // With a way back the calendar stands above the tabs, which keep clear of the system's bar themselves.
    <View style={[styles.screen, !withGoBack && {paddingBottom: bottom}]}>
      <AppHeader
        title="Calendar"
        withGoBack={withGoBack}
        additionalRight={
          <SelectCalendarsContainer
            calendars={calendars}
            shownOwners={shownOwners}
            isLandscapePhone={isLandscapePhone}
            isLoading={isLoading}
            onChangeSelectCalendarsModal={onChangeSelectCalendarsModal}
          />
        }
      />
      <View style={styles.month}>
        <CalendarDatePickerContainer
          selectedDay={selectedDay}
          onSelectDay={selectDay}
          moveMonth={moveMonth}
          isLoading={isLoading}
        />
        {isExpanded && !isLandscapePhone && (
          <MonthGrid
            selectedDay={selectedDay}
            marks={marks}
            onSelectDay={selectDay}
            moveMonth={moveMonth}
          />
        )}
      </View>
      {!isLandscapePhone && (
        <Icon
          {...communityIcon(isExpanded ? 'arrow-up-bold' : 'arrow-down-bold')}
          size={24}
          color={palette.inactive}
          containerStyle={styles.toggle}
          onPress={toggleExpanded}
          accessibilityLabel={isExpanded ? 'Hide days' : 'Show days'}
        />
      )}
      <EventList
        events={events}
        selectedDay={selectedDay}
        isLoading={isLoading}
        isIncomplete={isIncomplete}
        reload={reload}
      />
      {!isOffline && (
        <RoundButton
          icon={{...communityIcon('plus'), size: 28}}
          onPress={createEvent}
          accessibilityLabel="New event"
          containerStyle={styles.add}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  // On a tablet the days would stand far apart.
  month: {width: '100%', maxWidth: 600, alignSelf: 'center'},
  toggle: {height: 30, borderBottomWidth: 1, borderBottomColor: palette.line},
  add: {position: 'absolute', right: 10, bottom: 10},
});
