import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {OutlineButton, RaisedButton} from '../buttons/plainButtons';
import Text from '../display/Text';
import {Spinner} from '../layout/Spinner';
import {SheetPanel, SheetTitle} from '../sheets/SheetPanel';
import type {DateTimePickerProps} from './DateTimePicker';
import {alignMinutes, getLanguage, getStartDate, moveToTime} from './dates';
import {TimeChoice} from './TimeChoice';

/** The calendar is heavy and seldom needed: it is fetched when it first shows. */
const DayChoice = lazyScreen(() => import('./DayChoice'), Spinner);

type PickerSheetProps = Pick<
  DateTimePickerProps,
  'date' | 'headerTitle' | 'mode' | 'minuteInterval' | 'locale' | 'withTimePicker'
> & {onPick: (date: Date) => void; onCancel: () => void};

/** Nothing is changed until the last button is pressed. */
export const PickerSheet = ({
  date,
  headerTitle,
  mode = 'date',
  minuteInterval = 1,
  locale,
  withTimePicker,
  onPick,
  onCancel,
}: PickerSheetProps) => {
  const isTimePicked = mode === 'time' || withTimePicker;
  const [step, setStep] = useState(mode);
  const [picked, setPicked] = useState(() => {
    const start = getStartDate(date);
    return isTimePicked ? alignMinutes(start, minuteInterval) : start;
  });
  const language = getLanguage(locale);
  const isTimeNext = step === 'date' && withTimePicker;
  const isDayBefore = step === 'time' && mode === 'date';
  return (
    <SheetPanel maxWidth={450}>
      {headerTitle && <SheetTitle title={headerTitle} />}
      {mode === 'date' && (
        // Tells a screen reader of each new choice, and everybody of the day while the time is set. As of noon:
        // phones know the clocks of former years, their scripts don't, and midnight was on the day before.
        <Text aria-live="polite" style={styles.day}>
          {moveToTime(picked, 12, 0).toLocaleDateString(language, {dateStyle: 'full'})}
        </Text>
      )}
      {/* A phone held sideways is lower than the calendar. */}
      <ScrollView contentContainerStyle={styles.choice} alwaysBounceVertical={false}>
        {step === 'date' ? (
          <DayChoice date={picked} language={language} onChange={setPicked} />
        ) : (
          <TimeChoice date={picked} minuteInterval={minuteInterval} onChange={setPicked} />
        )}
      </ScrollView>
      <View style={styles.buttons}>
        <OutlineButton
          title={isDayBefore ? 'Back' : 'Cancel'}
          containerStyle={styles.button}
          onPress={isDayBefore ? () => setStep('date') : onCancel}
        />
        <RaisedButton
          title={isTimeNext ? 'Set time' : 'Done'}
          containerStyle={styles.button}
          onPress={isTimeNext ? () => setStep('time') : () => onPick(picked)}
        />
      </View>
    </SheetPanel>
  );
};

const styles = StyleSheet.create({
  day: {paddingTop: 14, paddingHorizontal: 16, fontSize: 16, textAlign: 'center'},
  // As high as the calendar, so that the buttons stay under the thumb
  choice: {minHeight: 360, alignItems: 'center', justifyContent: 'center'},
  buttons: {flexDirection: 'row', gap: 12, padding: 16},
  button: {flex: 1},
});
