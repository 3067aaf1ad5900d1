import {StyleSheet, View} from 'react-native';
import Text from '../display/Text';
import {moveToMinute, moveToTime} from './dates';
import {TimeColumn} from './TimeColumn';

const countUp = (end: number, step = 1) =>
  Array.from({length: Math.ceil(end / step)}, (_, index) => index * step);

const hours = countUp(24);

type TimeChoiceProps = {
  date: Date;
  minuteInterval?: number;
  /** Both wheels may turn at once: each changes the latest date, not the one it was drawn with. */
  onChange: (change: (latest: Date) => Date) => void;
};

export const TimeChoice = ({date, minuteInterval = 1, onChange}: TimeChoiceProps) => (
  <View style={styles.row}>
    <TimeColumn
      label="Hours"
      values={hours}
      value={date.getHours()}
      onChange={hour => onChange(latest => moveToTime(latest, hour, latest.getMinutes()))}
    />
    <Text style={styles.colon}>:</Text>
    <TimeColumn
      label="Minutes"
      values={countUp(60, minuteInterval)}
      value={date.getMinutes()}
      onChange={minute => onChange(latest => moveToMinute(latest, minute))}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12},
  colon: {fontSize: 24, fontWeight: '600'},
});
