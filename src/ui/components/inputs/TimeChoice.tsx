import {StyleSheet, View} from 'react-native';
import Text from '../display/Text';
import {moveToTime} from './dates';
import {TimeColumn} from './TimeColumn';

const countUp = (end: number, step = 1) =>
  Array.from({length: Math.ceil(end / step)}, (_, index) => index * step);

const hours = countUp(24);

type TimeChoiceProps = {date: Date; minuteInterval?: number; onChange: (date: Date) => void};

export const TimeChoice = ({date, minuteInterval = 1, onChange}: TimeChoiceProps) => {
  const hour = date.getHours();
  const minute = date.getMinutes();
  return (
    <View style={styles.row}>
      <TimeColumn
        label="Hours"
        values={hours}
        value={hour}
        onChange={newHour => onChange(moveToTime(date, newHour, minute))}
      />
      <Text style={styles.colon}>:</Text>
      <TimeColumn
        label="Minutes"
        values={countUp(60, minuteInterval)}
        value={minute}
        onChange={newMinute => onChange(moveToTime(date, hour, newMinute))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12},
  colon: {fontSize: 24, fontWeight: '600'},
});
