import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {connectionStatsByParticipantIdSelector} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';

const bars = [4, 7, 10];

/** Three bars, of which one to three are blue. */
const ConnectionBars = memo(({level}: {level: number}) => (
  <View accessible role="img" aria-label={`Connection ${level + 1} of 3`} style={styles.box}>
    {bars.map((height, index) => (
      <View key={height} style={[styles.bar, {height}, index <= level && styles.reached]} />
    ))}
  </View>
));

/** `value` in percent. Nothing shows before it is known. */
export const ConnectionIndicator = ({value}: {value?: number | null}) =>
  value ? <ConnectionBars level={Math.floor(value / 50)} /> : null;

export const ConnectionIndicatorContainer = ({participantId}: {participantId: string | null}) => {
  const value = useAppSelector(
    state => connectionStatsByParticipantIdSelector(participantId)(state)?.connectionQuality,
  );
  return <ConnectionIndicator value={value} />;
};

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    paddingBottom: 6,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 3,
  },
  bar: {width: 2, borderRadius: 1, backgroundColor: '#FFFFFF'},
  reached: {backgroundColor: '#006CFF'},
});
