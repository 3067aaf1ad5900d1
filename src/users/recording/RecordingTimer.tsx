/*
 * Shows a pulsing mark and the running time while useRecordingTime gives a number. The hook does
 * the counting; the code here only formats and draws.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {secondsToHms} from '@/core/helpers/texts';
import PulseAnimation from '@/ui/components/display/PulseAnimation';
import Text from '@/ui/components/display/Text';
import {useRecordingTime} from './useRecordingTime';

/**
 * Shared by the pulse and the mark inside it, so that both keep the same size; half of it as
 * radius makes the mark a circle.
 */
const MARK_SIZE = 13;
const RED = '#E02020';

type RecordingTimerProps = {style?: StyleProp<ViewStyle>};

const Timer = ({recordingTime, style}: RecordingTimerProps & {recordingTime: string}) => (
  <View style={[styles.row, style]}>
    <PulseAnimation size={MARK_SIZE} maxScale={2} color={RED} duration={1000}>
      <View style={styles.mark} />
    </PulseAnimation>
    <Text style={styles.time}>Rec {recordingTime}</Text>
  </View>
);

/** How long the recording of the call has been running; nothing while there is none. */
export const RecordingTimer = ({style}: RecordingTimerProps) => {
  const seconds = useRecordingTime();
  // Compared with null because 0 is a valid time, in the first moment of a recording.
  return seconds === null ? null : <Timer recordingTime={secondsToHms(seconds)} style={style} />;
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    borderRadius: MARK_SIZE / 2,
    borderWidth: 4,
    borderColor: RED,
    backgroundColor: '#FFFFFF',
  },
  time: {fontSize: 12, color: '#FFFFFF', fontVariant: ['tabular-nums']},
});
