import {eachDayOfInterval} from 'date-fns/eachDayOfInterval';
import {isSameDay} from 'date-fns/isSameDay';
import {useCallback} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {useToday} from '@/ui/hooks/useToday';
import {palette} from '@/ui/theme/palette';
import {getMonthWindow, toDayKey, toMonthKey} from '../records/calendarEventsByDay';
import {DayCell, DOT_SEPARATOR} from './DayCell';
import type {CalendarDayMarks} from './dayMarks';
import {useMonthSwipe} from './useMonthSwipe';

/** As the weeks of `getMonthWindow`. */
const weekDays = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

type MonthGridProps = {
  selectedDay: Date;
  marks: CalendarDayMarks;
  /** Gives the moment at which the day begins. */
  onSelectDay: (time: number) => void;
  moveMonth: (step: number) => void;
};

/** The whole weeks of the selected day's month. */
export const MonthGrid = ({selectedDay, marks, onSelectDay, moveMonth}: MonthGridProps) => {
  const {width} = useWindowDimensions();
  const {handlers, offset, isSwiped} = useMonthSwipe({moveMonth, width});
  const pressDay = useCallback(
    (time: number) => {
      if (!isSwiped.current) {
        onSelectDay(time);
      }
    },
    [isSwiped, onSelectDay],
  );
  const today = useToday();
  const month = toMonthKey(selectedDay);
  return (
    <View {...handlers} style={styles.window}>
      <View style={styles.days} aria-hidden>
        {weekDays.map(name => (
          <Text key={name} maxFontSizeMultiplier={1.2} style={styles.weekDay}>
            {name}
          </Text>
        ))}
      </View>
      <Animated.View
        role="radiogroup"
        aria-label="Days"
        style={[styles.days, {transform: [{translateX: offset}]}]}
      >
        {eachDayOfInterval(getMonthWindow(month)).map(day => {
          const key = toDayKey(day);
          return (
            <DayCell
              key={key}
              time={day.getTime()}
              isSelected={isSameDay(day, selectedDay)}
              isToday={day.getTime() === today}
              isOutside={toMonthKey(day) !== month}
              dots={marks[key]?.join(DOT_SEPARATOR) ?? ''}
              onPress={pressDay}
            />
          );
        })}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // A swipe with a mouse must not become a selection of text.
  window: {overflow: 'hidden', userSelect: 'none'},
  days: {flexDirection: 'row', flexWrap: 'wrap'},
  weekDay: {width: `${100 / 7}%`, fontSize: 12, textAlign: 'center', color: palette.inactive},
});
