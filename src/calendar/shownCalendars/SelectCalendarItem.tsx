import {StyleSheet} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheet, ActionSheetItem, BaseListItem} from '@/ui/components/sheets';
import type {SubscribedCalendar} from '../records/calendarRecords';

type SelectCalendarItemProps = {
  calendar: SubscribedCalendar;
  isSelected: boolean;
  onPress: () => void;
  onSelectOnly: () => void;
  /** Nobody drops their own calendar. */
  onUnsubscribe?: () => void;
};

export const SelectCalendarItem = ({
  calendar,
  isSelected,
  onPress,
  onSelectOnly,
  onUnsubscribe,
}: SelectCalendarItemProps) => {
  const {calendarOwnerName: name, calendarOwnerEmail: email, color} = calendar;
  return (
    <BaseListItem bottomDivider containerStyle={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isSelected}
        accessibilityLabel={[name, email].filter(Boolean).join(', ')}
        onPress={onPress}
        style={styles.calendar}
      >
        <AvatarWithInitials
          title={name}
          source={{uri: calendar.calendarOwnerAvatarUrl}}
          isDeletedAvatar={calendar.isDeleted}
          isDecoration
        />
        <BaseListItem.Content>
          <BaseListItem.Title>{name}</BaseListItem.Title>
          <BaseListItem.Subtitle>{email}</BaseListItem.Subtitle>
        </BaseListItem.Content>
        <Icon
          {...communityIcon(isSelected ? 'checkbox-marked' : 'checkbox-blank-outline')}
          size={26}
          color={color}
        />
      </Touchable>
      <ActionSheet
        sheetHeaderTitle={name}
        iconProps={{accessibilityLabel: `Menu of ${name}`, containerStyle: styles.menu}}
      >
        <ActionSheetItem
          title="Display this only"
          icon={communityIcon('eye-outline')}
          autoClose
          onPress={onSelectOnly}
        />
        {onUnsubscribe && (
          <ActionSheetItem
            title="Unsubscribe"
            icon={communityIcon('calendar-remove')}
            autoClose
            onPress={onUnsubscribe}
          />
        )}
      </ActionSheet>
    </BaseListItem>
  );
};

const styles = StyleSheet.create({
  row: {paddingVertical: 0, paddingRight: 4},
  calendar: {
    flex: 1,
    minHeight: 66,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 6,
  },
  menu: {width: 44, height: 44},
});
