import {StyleSheet, View} from 'react-native';
import {notifyZoomIn, notifyZoomOut} from '@/core/actions/userActions';
import type {ContentUser} from '@/core/records/contentUser';
import {useAppDispatch} from '@/core/store/hooks';
import Text from '@/ui/components/display/Text';
import {Button} from '../Button';
import {OptionLabel} from './ParticipantOption';

// In percent
const STEP = 20;
const MIN_VALUE = 100;
const MAX_VALUE = 800;

type ParticipantMenuZoomProps = {
  user: ContentUser;
  isPortraitMode: boolean;
  isVideoMuted: boolean;
};

/** Steers the zoom of a participant's phone, which tells how far it has got. */
export const ParticipantMenuZoomContainer = ({
  user,
  isPortraitMode,
  isVideoMuted,
}: ParticipantMenuZoomProps) => {
  const dispatch = useAppDispatch();
  const zoom = user.zoom ?? MIN_VALUE;
  const larger = zoom + STEP;
  const smaller = zoom - STEP;
  const isZoomInDisabled = isVideoMuted || larger > (user.maxZoom ?? MAX_VALUE);
  const isZoomOutDisabled = smaller < MIN_VALUE;
  return (
    <View style={styles.row}>
      {isPortraitMode && (
        <View style={styles.labels}>
          <OptionLabel text="Zoom in" isDisabled={isZoomInDisabled} />
          <OptionLabel text="Zoom out" isDisabled={isZoomOutDisabled} />
        </View>
      )}
      <View style={[styles.control, !isPortraitMode && styles.sideways]}>
        <Button
          icon="magnify-plus"
          accessibilityLabel="Zoom in"
          disabled={isZoomInDisabled}
          onPress={() =>
            larger <= MAX_VALUE && dispatch(notifyZoomIn({userId: user.Id, value: larger}))
          }
        />
        <Text style={styles.value}>{zoom}%</Text>
        <Button
          icon="magnify-minus"
          accessibilityLabel="Zoom out"
          disabled={isZoomOutDisabled}
          onPress={() =>
            smaller >= MIN_VALUE && dispatch(notifyZoomOut({userId: user.Id, value: smaller}))
          }
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'flex-end', gap: 8},
  labels: {justifyContent: 'space-between', alignItems: 'flex-end', paddingVertical: 8},
  control: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(79, 79, 79, 0.5)',
  },
  sideways: {flexDirection: 'row'},
  value: {minWidth: 36, textAlign: 'center', fontSize: 12, color: '#fff'},
});
