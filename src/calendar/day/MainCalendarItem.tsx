import {StyleSheet, View} from 'react-native';
import {createTimeWriter} from '@/core/helpers/dates';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {communityIcon} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {ActionSheet, ActionSheetItem, BaseListItem} from '@/ui/components/sheets';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {CalendarEventTypes} from '../records/calendarCodes';
import type {CalendarEventSummary} from '../records/calendarRecords';
import {TIME_FORMAT} from '../records/timeFormat';

type MainCalendarItemProps = {
  event: CalendarEventSummary;
  isOffline: boolean;
  isDeleting: boolean;
  mayChange: boolean;
  onOpen: () => void;
  onDelete: () => void;
  onEdit: () => void;
  /** Missing where the user may not hand the event over. */
  onChangeOwner?: () => void;
};

const kinds: Record<CalendarEventTypes, string> = {
  [CalendarEventTypes.Event]: 'Event',
  [CalendarEventTypes.AppointmentSlot]: 'Appointment slot',
  [CalendarEventTypes.Appointment]: 'Appointment',
};

const writeTime = createTimeWriter(TIME_FORMAT);

export const MainCalendarItem = ({
  event,
  isOffline,
  isDeleting,
  mayChange,
  onOpen,
  onDelete,
  onEdit,
  onChangeOwner,
}: MainCalendarItemProps) => {
  const title = event.userId === 0 ? 'Busy' : event.title || '(No tilte)';
  const times = [event.startDate, event.endDate].map(writeTime);
  const kind: string | undefined = kinds[event.type];
  const color = event.color ?? palette.inactive;
  return (
    <BaseListItem bottomDivider containerStyle={styles.row}>
      <Touchable
        onPress={onOpen}
        accessibilityLabel={[...times, title, kind].filter(Boolean).join(', ')}
        style={styles.event}
      >
        <View style={styles.times}>
          {times.map((time, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the start and the end
            <Text key={index} style={styles.time}>
              {time}
            </Text>
          ))}
        </View>
        <View style={[styles.bar, {backgroundColor: color}]} />
        <BaseListItem.Content>
          <BaseListItem.Title numberOfLines={1}>{title}</BaseListItem.Title>
          {kind && <Text style={[styles.kind, {color: toInk(color, 4.5)}]}>{kind}</Text>}
        </BaseListItem.Content>
      </Touchable>
      {mayChange && (
        <ActionSheet
          sheetHeaderTitle={title}
          iconProps={{accessibilityLabel: `Menu of ${title}`, containerStyle: styles.menu}}
        >
          <ActionSheetItem
            title="Delete"
            icon={communityIcon('delete-outline')}
            disabled={isOffline || isDeleting}
            onPress={onDelete}
          />
          {onChangeOwner && (
            <ActionSheetItem
              title="Change Owner"
              icon={communityIcon('account-cog-outline')}
              disabled={isOffline}
              autoClose
              onPress={onChangeOwner}
            />
          )}
          <ActionSheetItem
            title="Edit"
            icon={communityIcon('pencil')}
            disabled={isOffline}
            autoClose
            onPress={onEdit}
          />
        </ActionSheet>
      )}
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  row: {paddingVertical: 0, paddingRight: 4, gap: 4},
  event: {flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 10},
  times: {minWidth: 62, alignItems: 'flex-end'},
  time: {fontSize: 13, color: palette.inactive, fontVariant: ['tabular-nums']},
  bar: {width: 4, alignSelf: 'stretch', marginVertical: 8, borderRadius: 2},
  kind: {fontSize: 13},
  menu: {width: 44, height: 44},
});
