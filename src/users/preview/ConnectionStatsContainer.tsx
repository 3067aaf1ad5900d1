/*
 * Reads three sets of statistics for one participant from the store and lists them in a box over
 * the picture. The connection record decides whether there is anything to draw; frame rate and
 * resolution are optional and leave their line without a figure when missing. The overlay takes no
 * touches, so what lies below stays usable.
 */
import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  connectionStatsByParticipantIdSelector,
  framerateStats,
  resolutionStats,
} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import Text from '@/ui/components/display/Text';

/** In percent */
const POOR_QUALITY = 30;

/** Of a participant's streams the first one stands for all. */
const getFirstField = <Value,>(record?: Record<string, Value> | null): Value | undefined =>
  record ? Object.values(record)[0] : undefined;

/** Figures of the network over a participant's picture, for those who look for a fault. */
export const ConnectionStatsContainer = memo(({participantId}: {participantId: string}) => {
  const connection = useAppSelector(connectionStatsByParticipantIdSelector(participantId));
  // A participant without an entry gives undefined here, which getFirstField accepts. First means
  // first by Object.values, which puts integer-like keys in ascending order before the others.
  const framerate = useAppSelector(state => getFirstField(framerateStats(state)[participantId]));
  const resolution = useAppSelector(state => getFirstField(resolutionStats(state)[participantId]));
  // This return has to stay below the selectors, since hooks must run in the same order at each
  // render.
  if (!connection) {
    return null;
  }
  // Rounds to two decimals, so 87.456 becomes 87.46. The colour is chosen by the rounded figure:
  // 29.996 becomes 30 and is not marked as poor.
  const quality = Math.round(connection.connectionQuality * 100) / 100;
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.area]}>
      <View style={styles.box}>
        <Text style={styles.line}>Id: {participantId}</Text>
        <Text style={[styles.line, quality < POOR_QUALITY && styles.poor]}>
          Connection quality: {quality}
        </Text>
        <Text style={styles.line}>Frame rate: {framerate}</Text>
        <Text style={styles.line}>
          Resolution: {resolution && `${resolution.width}x${resolution.height}`}
        </Text>
        <Text style={styles.line}>Packet loss: {connection.packetLoss}%</Text>
        <Text style={styles.line}>Bitrate video upload: {connection.bitrateVideoUpload} Kbps</Text>
        <Text style={styles.line}>
          Bitrate video download: {connection.bitrateVideoDownload} Kbps
        </Text>
        <Text style={styles.line}>
          Updated at{' '}
          {new Date(connection.date).toLocaleTimeString(undefined, {timeStyle: 'medium'})}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  area: {alignItems: 'center', justifyContent: 'center'},
  box: {padding: 5, backgroundColor: 'rgba(0, 0, 0, 0.6)'},
  line: {fontSize: 10, color: '#fff'},
  poor: {color: '#f00'},
});
