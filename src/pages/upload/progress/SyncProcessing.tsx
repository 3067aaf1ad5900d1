import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons/plainButtons';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';

type SyncProcessingProps = {
  /** While files go up. */
  pages?: {position: string | null; progress: number};
  /** While answers wait or go up. */
  answers?: string;
  failedPages: number;
  failedAnswers: number;
  isRunning: boolean;
  showInfo: () => void;
  discard: () => void;
  /** The way back to work. */
  later: {title: string; onPress: () => void};
  retry: () => void;
};

const UploadProgress = ({position, progress}: {position: string | null; progress: number}) => {
  const {primary} = useTheme().colors;
  const percent = Math.round(progress * 100);
  return (
    <>
      {position && <Text style={styles.line}>Uploading pages: {position}</Text>}
      <Text style={styles.percent}>{percent}%</Text>
      <View
        role="progressbar"
        aria-label="Upload of this page"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={percent}
        style={styles.track}
      >
        <View style={[styles.bar, {backgroundColor: primary, width: `${percent}%`}]} />
      </View>
    </>
  );
};

/** What goes up, how far it is, and what has failed. */
export const SyncProcessing = ({
  pages,
  answers,
  failedPages,
  failedAnswers,
  isRunning,
  showInfo,
  discard,
  later,
  retry,
}: SyncProcessingProps) => {
  const {height} = useWindowDimensions();
  const hasFailed = failedPages + failedAnswers > 0;
  return (
    <View style={[styles.card, {maxHeight: height * 0.95}]}>
      {/* With big letters on a phone held sideways the buttons stay, and the lines scroll. */}
      <ScrollView accessibilityLiveRegion="polite" style={styles.lines}>
        {pages && <UploadProgress {...pages} />}
        {answers && <Text style={styles.line}>{answers}</Text>}
        {failedPages > 0 && (
          <Text style={[styles.line, styles.failure]}>Failed to upload pages: {failedPages}</Text>
        )}
        {failedAnswers > 0 && (
          <Text style={[styles.line, styles.failure]}>
            Failed to upload answers: {failedAnswers}
          </Text>
        )}
      </ScrollView>
      {hasFailed && <OutlineButton title="Show info" onPress={showInfo} />}
      <View style={styles.buttons}>
        <OutlineButton title="Discard" onPress={discard} containerStyle={styles.button} />
        <OutlineButton {...later} containerStyle={styles.button} />
      </View>
      {hasFailed && !isRunning && <RaisedButton title="Retry" onPress={retry} />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '90%',
    maxWidth: 400,
    padding: 20,
    gap: 12,
    borderRadius: 16,
    backgroundColor: palette.surface,
  },
  lines: {flexGrow: 0, flexShrink: 1},
  line: {fontSize: 16, textAlign: 'center', paddingVertical: 4},
  percent: {fontSize: 28, textAlign: 'center', fontVariant: ['tabular-nums']},
  track: {height: 8, marginVertical: 8, borderRadius: 4, backgroundColor: palette.line},
  bar: {height: 8, borderRadius: 4},
  failure: {color: palette.danger},
  // A long title gets a line of its own.
  buttons: {flexDirection: 'row', flexWrap: 'wrap', gap: 12},
  button: {flexGrow: 1, minWidth: '45%'},
});
