import {FlatList, StyleSheet, View} from 'react-native';
import {CleanIconButton, RaisedButton} from '@/ui/components/buttons';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import HeaderComponent from '@/ui/components/headers';
import {SearchBox} from '@/ui/components/inputs';
import {SectionTitle} from '@/ui/components/inputs/SectionTitle';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {PageModal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import {useInsets} from '@/ui/theme/useInsets';
import type {FoundUser} from '@/users/search';
import {CalendarSearchUserModalContainer} from '../attendees/CalendarSearchUserModalContainer';
import type {SubscribedCalendar} from '../records/calendarRecords';
import {SelectCalendarItem} from './SelectCalendarItem';

type SelectCalendarsModalProps = {
  isVisible: boolean;
  open: () => void;
  close: () => void;
  isLandscapePhone: boolean;
  /** The list of calendars hasn't come yet. */
  isLoading: boolean;
  ownCalendar?: SubscribedCalendar;
  otherCalendars: SubscribedCalendar[];
  searchText: string;
  onSearch: (text: string) => void;
  selection: number[];
  onToggle: (ownerId: number) => void;
  onSelectOnly: (ownerId: number) => void;
  onUnsubscribe: (ownerId: number) => void;
  /** The search for one more calendar. */
  adding: {
    isVisible: boolean;
    open: () => void;
    close: () => void;
    excludedUsersIds: number[];
    onSelectUser: (users: FoundUser[]) => void;
  };
};

const EmptyCalendars = () => (
  <View style={styles.empty}>
    <Icon {...communityIcon('calendar-outline')} size={48} color={palette.inactive} />
    <EmptyListText text="Calendar list is empty..." />
  </View>
);

export const SelectCalendarsModal = ({
  isVisible,
  open,
  close,
  isLandscapePhone,
  isLoading,
  ownCalendar,
  otherCalendars,
  searchText,
  onSearch,
  selection,
  onToggle,
  onSelectOnly,
  onUnsubscribe,
  adding: {open: openAdding, ...adding},
}: SelectCalendarsModalProps) => {
  const {bottom} = useInsets();
  const renderCalendar = (calendar: SubscribedCalendar, isOwn: boolean) => (
    <SelectCalendarItem
      calendar={calendar}
      isSelected={selection.includes(calendar.calendarOwnerId)}
      onPress={() => onToggle(calendar.calendarOwnerId)}
      onSelectOnly={() => onSelectOnly(calendar.calendarOwnerId)}
      onUnsubscribe={isOwn ? undefined : () => onUnsubscribe(calendar.calendarOwnerId)}
    />
  );
  return (
    <>
      <CleanIconButton
        icon={{...communityIcon('filter'), color: palette.inactive}}
        onPress={open}
        accessibilityLabel="Calendars"
      />
      <PageModal aria-label="Calendars" isVisible={isVisible} onClose={close}>
        <HeaderComponent title="Calendars" goBack={close} disableOfflineIndicator />
        <View style={[styles.sections, isLandscapePhone && styles.sideBySide]}>
          {ownCalendar && (
            <View style={isLandscapePhone && styles.ownSide}>
              <SectionTitle title="My Calendar" />
              {renderCalendar(ownCalendar, true)}
            </View>
          )}
          <View style={styles.others}>
            <SectionTitle title="Users Calendars" />
            <SearchBox
              placeholder="Search name or email"
              value={searchText}
              onChangeText={onSearch}
              style={styles.search}
            />
            <FlatList
              data={otherCalendars}
              extraData={selection}
              keyExtractor={({calendarOwnerId}) => String(calendarOwnerId)}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={isLoading ? Spinner : EmptyCalendars}
              renderItem={({item}) => renderCalendar(item, false)}
            />
          </View>
        </View>
        <RaisedButton
          title="Add Calendars"
          icon={communityIcon('calendar-plus')}
          onPress={openAdding}
          containerStyle={[styles.button, {marginBottom: bottom + 16}]}
        />
        <CalendarSearchUserModalContainer {...adding} title="Add Calendars" actionName="Add" />
      </PageModal>
    </>
  );
};

const styles = StyleSheet.create({
  sections: {flex: 1},
  sideBySide: {flexDirection: 'row'},
  ownSide: {
    flex: 2,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: palette.line,
  },
  others: {flex: 3},
  search: {paddingHorizontal: 16},
  empty: {alignItems: 'center', padding: 20},
  button: {margin: 16},
});
