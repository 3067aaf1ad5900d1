import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import {useInsets} from '@/ui/theme/useInsets';
import {PresenterIndicator, TrackIndicator, UserName} from '@/users/indicators/participantMarks';
import {SelectedParticipantHightlight} from '@/users/preview/SelectedParticipantHightlight';

type ParticipantInfoProps = {
  participantId: string | null;
  userName: string;
  avatarUrl?: string | null;
  isParticipantPresenter: boolean;
  /** Whoever looks at the list is the presenter, who steers the others. */
  isPresenter: boolean;
  videoMuted: boolean;
  audioMuted: boolean;
  onPress: () => void;
  onToggleVideo: () => void;
  onToggleAudio: () => void;
};

const AVATAR_SIZE = 48;

type TrackToggleProps = {
  icon: 'video' | 'microphone';
  isMuted: boolean;
  name: string;
  /** Missing for those who may only look. */
  onToggle?: () => void;
};

const TrackToggle = ({icon, isMuted, name, onToggle}: TrackToggleProps) => {
  const state = <TrackIndicator icon={icon} isMuted={isMuted} size={25} />;
  return onToggle ? (
    <Touchable
      accessibilityLabel={`Turn the ${name} ${isMuted ? 'on' : 'off'}`}
      onPress={onToggle}
      style={styles.toggle}
    >
      {state}
    </Touchable>
  ) : (
    <View style={[styles.toggle, styles.locked]}>{state}</View>
  );
};

export const ParticipantInfo = ({
  participantId,
  userName,
  avatarUrl,
  isParticipantPresenter,
  isPresenter,
  videoMuted,
  audioMuted,
  onPress,
  onToggleVideo,
  onToggleAudio,
}: ParticipantInfoProps) => {
  const {left, right} = useInsets();
  return (
    <View style={[styles.row, {marginLeft: left, marginRight: right}]}>
      <Touchable accessibilityLabel={userName} onPress={onPress} style={styles.who}>
        <View>
          <SelectedParticipantHightlight participantId={participantId} style={styles.round}>
            <AvatarWithInitials
              title={userName}
              source={{uri: avatarUrl}}
              size={AVATAR_SIZE}
              isDecoration
            />
          </SelectedParticipantHightlight>
        </View>
        {isParticipantPresenter && <PresenterIndicator />}
        <UserName name={userName} style={styles.name} />
      </Touchable>
      <TrackToggle
        icon="video"
        isMuted={videoMuted}
        name={`camera of ${userName}`}
        onToggle={isPresenter ? onToggleVideo : undefined}
      />
      <TrackToggle
        icon="microphone"
        isMuted={audioMuted}
        name={`microphone of ${userName}`}
        onToggle={isPresenter ? onToggleAudio : undefined}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingVertical: 4},
  who: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10},
  round: {borderRadius: AVATAR_SIZE / 2},
  name: {maxWidth: 200, fontSize: 18},
  toggle: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  locked: {opacity: 0.5},
});
