import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {jitsiSelectParticipantInLargeVideo} from '@/core/actions/conferenceActions';
import type {ContentUser} from '@/core/records/contentUser';
import {useAppDispatch} from '@/core/store/hooks';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {type Corners, CornersPanels} from './CornersPanels';
import {ParticipantVideoTrack, type VideoOfParticipant} from './ParticipantVideoTrack';
import {SelectedParticipantHightlight} from './SelectedParticipantHightlight';

type ParticipantPreviewProps = Corners &
  VideoOfParticipant & {
    user: ContentUser;
    /** Null while the user is not in the call. */
    participantId: string | null;
    style?: StyleProp<ViewStyle>;
    /** Of the frame around the participant who is shown large. */
    borderStyle?: StyleProp<ViewStyle>;
  };

/** A user as the session shows them. During a call a press shows the participant large. */
export const ParticipantPreviewContainer = ({
  user,
  participantId,
  videoTrack,
  isVideoDisabled,
  zOrder,
  style,
  borderStyle,
  ...panels
}: ParticipantPreviewProps) => {
  const dispatch = useAppDispatch();
  return (
    <View style={style}>
      <SelectedParticipantHightlight participantId={participantId} style={borderStyle}>
        <CornersPanels {...panels} childStyle={styles.panel}>
          <ParticipantVideoTrack
            user={user}
            videoTrack={videoTrack}
            isVideoDisabled={isVideoDisabled}
            zOrder={zOrder}
          />
        </CornersPanels>
      </SelectedParticipantHightlight>
      {/* Over the marks, not around them: a screen reader tells each of them. */}
      {participantId && (
        <Touchable
          accessibilityLabel={`Show ${user.Name} large`}
          onPress={() => dispatch(jitsiSelectParticipantInLargeVideo(participantId))}
          style={StyleSheet.absoluteFill}
          pressedStyle={styles.pressed}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {backgroundColor: 'rgba(0, 0, 0, 0.85)'},
  pressed: {backgroundColor: 'rgba(0, 0, 0, 0.3)'},
});
