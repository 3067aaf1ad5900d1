import {format} from 'date-fns/format';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {DateTimePicker} from '@/ui/components/inputs';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';

type CalendarDatePickerProps = {
  selectedDay: Date;
  moveMonth: (step: number) => void;
  isLoading: boolean;
  isPickerOpened: boolean;
  openPicker: () => void;
  hidePicker: () => void;
  changeDate: (day: Date) => void;
};

export const CalendarDatePicker = ({
  selectedDay,
  moveMonth,
  isLoading,
  isPickerOpened,
  openPicker,
  hidePicker,
  changeDate,
}: CalendarDatePickerProps) => {
  const ink = toInk(useTheme().colors.primary);
  const arrow = {size: 30, color: ink, containerStyle: styles.arrow};
  return (
    <View style={styles.line}>
      <Icon
        {...communityIcon('chevron-left')}
        {...arrow}
        onPress={() => moveMonth(-1)}
        accessibilityLabel="Previous month"
      />
      <Touchable onPress={openPicker} style={styles.day}>
        <Text heading={3} numberOfLines={1} maxFontSizeMultiplier={1.3}>
          {format(selectedDay, 'MMMM d, yyyy')}
        </Text>
        {/* Its place is kept, so that the day stands still. */}
        <View style={styles.wheel}>
          {isLoading && <ActivityIndicator size={18} color={ink} accessibilityLabel="Loading" />}
        </View>
      </Touchable>
      <Icon
        {...communityIcon('chevron-right')}
        {...arrow}
        onPress={() => moveMonth(1)}
        accessibilityLabel="Next month"
      />
      <DateTimePicker
        date={selectedDay}
        isPickerOpened={isPickerOpened}
        hidePicker={hidePicker}
        changeDate={changeDate}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  line: {height: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4},
  arrow: {width: 44, height: 44},
  day: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingLeft: 26,
  },
  wheel: {width: 18},
});
