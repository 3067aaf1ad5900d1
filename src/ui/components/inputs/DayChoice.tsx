import dayjs, {type Dayjs} from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import DateTimePicker from 'react-native-ui-datepicker';
import {getWeekStart} from '@/platform/weekStart';
import {readableOn} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import Icon from '../display/Icon';
import {moveToDay} from './dates';

/**
 * The calendar asks the engine for the time in the phone's zone. An iPhone takes the end of "GMT+1" for minutes
 * there, and the day before the pressed one came back. The phone's own dates need no zone.
 */
// Now, or the calendar would do it later and undo this.
dayjs.extend(timezone);
dayjs.prototype.tz = function (this: Dayjs) {
  return this;
};

const WEEKDAYS_HEIGHT = 32;
const DAY_HEIGHT = 44;
const MOST_WEEKS = 6;
/** Seven columns, and a month and a year between two arrows, leave no room for larger letters. */
const MAX_LETTER_SCALE = 1.3;

type DayChoiceProps = {date: Date; language: string; onChange: (date: Date) => void};

/** One month to choose a day from; the month and the year open lists of their own. */
const DayChoice = ({date, language, onChange}: DayChoiceProps) => {
  const {primary} = useTheme().colors;
  const {fontScale} = useWindowDimensions();
  const letters = (size: number) => ({
    fontSize: size * Math.min(1, MAX_LETTER_SCALE / fontScale),
  });
  const selected = {backgroundColor: primary};
  const selectedText = {color: readableOn(primary), fontWeight: '600'} as const;
  const selectorText = {...styles.selectorText, ...letters(17)};
  const cellText = {...styles.cellText, ...letters(16)};
  const arrow = {type: 'material-community', size: 28, color: palette.inactive} as const;
  return (
    <View style={styles.area}>
      <DateTimePicker
        mode="single"
        date={date}
        locale={language}
        firstDayOfWeek={getWeekStart()}
        onChange={({date: day}) => day && onChange(moveToDay(date, new Date(day.valueOf())))}
        containerHeight={WEEKDAYS_HEIGHT + MOST_WEEKS * DAY_HEIGHT}
        weekdaysHeight={WEEKDAYS_HEIGHT}
        components={{
          IconPrev: <Icon {...arrow} name="chevron-left" />,
          IconNext: <Icon {...arrow} name="chevron-right" />,
        }}
        styles={{
          button_prev: styles.arrow,
          button_next: styles.arrow,
          month_selector: styles.selector,
          month_selector_label: selectorText,
          year_selector: styles.selector,
          year_selector_label: selectorText,
          weekday_label: {...styles.weekday, ...letters(13)},
          day: styles.cell,
          day_label: cellText,
          today: {borderWidth: 1, borderColor: primary},
          selected,
          selected_label: selectedText,
          month: styles.cell,
          month_label: cellText,
          selected_month: selected,
          selected_month_label: selectedText,
          year: styles.cell,
          year_label: cellText,
          selected_year: selected,
          selected_year_label: selectedText,
        }}
      />
    </View>
  );
};

export default DayChoice;

const styles = StyleSheet.create({
  area: {width: '100%', maxWidth: 400, paddingHorizontal: 4},
  arrow: {width: 44, height: 44, padding: 0, alignItems: 'center', justifyContent: 'center'},
  selector: {minHeight: 44, justifyContent: 'center', paddingHorizontal: 8},
  selectorText: {fontWeight: '600', color: palette.text},
  weekday: {color: palette.inactive},
  cell: {minHeight: DAY_HEIGHT, borderRadius: 8, justifyContent: 'center', alignItems: 'center'},
  cellText: {color: palette.text},
});
