import {format} from 'date-fns/format';
import {FlatList, StyleSheet, View} from 'react-native';
import {PullToRefresh} from '@/platform/pullToRefresh';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {ErrorLink} from '@/ui/components/errors/ErrorLayout';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {useToggle} from '@/ui/hooks/useToggle';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {toDayKey} from '../records/calendarEventsByDay';
import type {CalendarEventSummary} from '../records/calendarRecords';
import {ChangeOwnerModalContainer} from './ChangeOwnerModalContainer';
import {EditEventModalContainer} from './EditEventModalContainer';
import {MainCalendarItemContainer} from './MainCalendarItemContainer';

type EventListProps = {
  events: CalendarEventSummary[];
  selectedDay: Date;
  isLoading: boolean;
  /** Some events of the month didn't come. */
  isIncomplete: boolean;
  reload: () => void;
};

/** An event stands in each shown calendar of those who take part, and a long one can meet its next time. */
const getKey = ({id, calendarOwnerId, startDate}: CalendarEventSummary) =>
  [id, calendarOwnerId, startDate].join('_');

const EmptyDay = ({isLoading}: {isLoading: boolean}) =>
  isLoading ? (
    <Spinner style={styles.empty} />
  ) : (
    <View style={styles.empty}>
      <Icon {...communityIcon('calendar-blank-outline')} size={48} color={palette.inactive} />
      <EmptyListText text="Event list is empty..." />
    </View>
  );

const LOAD_ERROR = 'Cannot load all events. Please try later.';

/** One line above the events that have come: the picture of an error would push them out of sight. */
const MissingEvents = ({reload}: {reload: () => void}) => (
  <View style={styles.missing}>
    <Text accessibilityRole="alert" style={styles.missingText}>
      {LOAD_ERROR}
    </Text>
    <ErrorLink title="Retry" role="button" onPress={reload} />
  </View>
);

/** The events of the selected day. The pages that a row opens stand here: a change can take the row away. */
export const EventList = ({
  events,
  selectedDay,
  isLoading,
  isIncomplete,
  reload,
}: EventListProps) => {
  const {primary} = useTheme().colors;
  const [isEditing, openEditing, closeEditing, editedEvent] = useToggle<CalendarEventSummary>();
  const [isHandingOver, openHandingOver, closeHandingOver, handedEvent] =
    useToggle<CalendarEventSummary>();
  const isFailed = isIncomplete && !isLoading;
  return (
    <ColumnView>
      <Text role="heading" style={[styles.day, {color: toInk(primary, 4.5)}]}>
        {format(selectedDay, 'EEEE, MMM d').toUpperCase()}
      </Text>
      <PullToRefresh isRefreshing={false} onRefresh={reload}>
        {refreshControl => (
          <FlatList
            data={events}
            keyExtractor={getKey}
            refreshControl={refreshControl}
            renderItem={({item}) => (
              <MainCalendarItemContainer
                event={item}
                selectedDay={toDayKey(selectedDay)}
                onEdit={openEditing}
                onChangeOwner={openHandingOver}
              />
            )}
            ListHeaderComponent={
              isFailed && events.length > 0 ? <MissingEvents reload={reload} /> : undefined
            }
            ListEmptyComponent={
              isFailed ? (
                <ErrorMessageWithRetry message={LOAD_ERROR} onRety={reload} />
              ) : (
                <EmptyDay isLoading={isLoading} />
              )
            }
            ListFooterComponent={<View style={styles.footer} />}
          />
        )}
      </PullToRefresh>
      {editedEvent && (
        <EditEventModalContainer event={editedEvent} isVisible={isEditing} close={closeEditing} />
      )}
      {handedEvent && (
        <ChangeOwnerModalContainer
          event={handedEvent}
          isVisible={isHandingOver}
          close={closeHandingOver}
        />
      )}
    </ColumnView>
  );
};

const styles = StyleSheet.create({
  day: {paddingTop: 12, paddingBottom: 6, paddingHorizontal: 16, fontSize: 14, fontWeight: 'bold'},
  empty: {alignItems: 'center', padding: 20},
  missing: {flexDirection: 'row', alignItems: 'center', paddingLeft: 16},
  missingText: {flex: 1},
  // The last row stays clear of the button that adds an event.
  footer: {height: 50},
});
