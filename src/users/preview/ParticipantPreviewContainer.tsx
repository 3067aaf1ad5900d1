import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {jitsiSelectParticipantInLargeVideo} from '@/core/actions/conferenceActions';
import type {ContentUser} from '@/core/records/contentUser';
import {jitsiLargeVideoSelector} from '@/core/selectors/conferenceSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {useTheme} from '@/ui/theme/useTheme';
import {BlurPicture} from './BlurPicture';
import {type Corners, CornersPanels} from './CornersPanels';

type ParticipantPreviewProps = Corners & {
  user: ContentUser;
  /** Null while the user is not in the call. */
  participantId: string | null;
  style?: StyleProp<ViewStyle>;
  /** Of the frame around whoever is shown large. */
  borderStyle?: StyleProp<ViewStyle>;
};

/** A user as the session shows them. During a call a press shows the participant large. */
export const ParticipantPreviewContainer = ({
  user,
  participantId,
  style,
  borderStyle,
  ...panels
}: ParticipantPreviewProps) => {
  const dispatch = useAppDispatch();
  const {primary} = useTheme().colors;
  const largeId = useAppSelector(jitsiLargeVideoSelector).participantId;
  const isLarge = Boolean(participantId) && participantId === largeId;
  const content = (
    <>
      <CornersPanels {...panels} childStyle={styles.panel}>
        <BlurPicture url={user.AvatarUrl} name={user.Name} isDisabled={user.IsDeleted} />
      </CornersPanels>
      {isLarge && (
        <View
          pointerEvents="none"
          style={[StyleSheet.absoluteFill, styles.frame, {borderColor: primary}, borderStyle]}
        />
      )}
    </>
  );
  return participantId ? (
    <Touchable
      accessibilityLabel={`Show ${user.Name} large`}
      onPress={() => dispatch(jitsiSelectParticipantInLargeVideo(participantId))}
      style={style}
    >
      {content}
    </Touchable>
  ) : (
    <View style={style}>{content}</View>
  );
};

const styles = StyleSheet.create({
  panel: {backgroundColor: 'rgba(0, 0, 0, 0.85)'},
  frame: {borderWidth: 4},
});
