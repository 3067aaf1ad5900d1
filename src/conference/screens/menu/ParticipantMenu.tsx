import {ScrollView, StyleSheet} from 'react-native';
import Animated, {FadeIn, FadeOut} from 'react-native-reanimated';
import type {ContentUser} from '@/core/records/contentUser';
import {Button} from '../Button';
import {ParticipantMenuRecording} from './ParticipantMenuRecording';
import {ParticipantMenuZoomContainer} from './ParticipantMenuZoomContainer';
import {ParticipantOption} from './ParticipantOption';

type ParticipantMenuProps = {
  user: ContentUser;
  isOpen: boolean;
  isPortraitMode: boolean;
  isRecordingAvailable: boolean;
  /** Their own camera and microphone people switch elsewhere. */
  isMuteActionAvailable: boolean;
  // Missing while the participant has no such track
  videoMuted?: boolean;
  audioMuted?: boolean;
  onToggleMenu: () => void;
  onTakeSnapshot: () => void;
  onToggleFlash: () => void;
  onToggleVideo: () => void;
  onToggleAudio: () => void;
};

const DURATION = 500;

export const ParticipantMenu = ({
  user,
  isOpen,
  isPortraitMode,
  isRecordingAvailable,
  isMuteActionAvailable,
  videoMuted,
  audioMuted,
  onToggleMenu,
  onTakeSnapshot,
  onToggleFlash,
  onToggleVideo,
  onToggleAudio,
}: ParticipantMenuProps) => {
  const hasVideo = videoMuted !== undefined;
  const isVideoMuted = videoMuted ?? true;
  const isAudioMuted = audioMuted ?? true;
  return (
    <>
      {isOpen && (
        <Animated.View
          entering={FadeIn.duration(DURATION)}
          exiting={FadeOut.duration(DURATION)}
          style={styles.place}
        >
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={[styles.options, !isPortraitMode && styles.sideways]}
          >
            {isRecordingAvailable && (
              <ParticipantMenuRecording userId={user.Id} isPortraitMode={isPortraitMode} />
            )}
            {user.isMobile && (
              <ParticipantMenuZoomContainer
                user={user}
                isPortraitMode={isPortraitMode}
                isVideoMuted={isVideoMuted}
              />
            )}
            <ParticipantOption
              icon="camera"
              optionText="Take snapshot"
              isPortraitMode={isPortraitMode}
              disabled={isVideoMuted}
              onPress={onTakeSnapshot}
            />
            {user.isMobile && (
              <ParticipantOption
                icon={user.flash ? 'flash' : 'flash-off'}
                optionText={user.flash ? 'Turn flash off' : 'Turn flash on'}
                isPortraitMode={isPortraitMode}
                disabled={!hasVideo}
                onPress={onToggleFlash}
              />
            )}
            {isMuteActionAvailable && (
              <>
                <ParticipantOption
                  icon={isVideoMuted ? 'video-off' : 'video'}
                  optionText="Mute video"
                  accessibilityLabel={isVideoMuted ? 'Unmute video' : 'Mute video'}
                  isPortraitMode={isPortraitMode}
                  disabled={!hasVideo}
                  onPress={onToggleVideo}
                />
                <ParticipantOption
                  icon={isAudioMuted ? 'microphone-off' : 'microphone'}
                  optionText="Mute audio"
                  accessibilityLabel={isAudioMuted ? 'Unmute audio' : 'Mute audio'}
                  isPortraitMode={isPortraitMode}
                  disabled={audioMuted === undefined}
                  onPress={onToggleAudio}
                />
              </>
            )}
          </ScrollView>
        </Animated.View>
      )}
      <Button
        icon={isOpen ? 'close' : 'dots-vertical'}
        accessibilityLabel={isOpen ? `Close the menu of ${user.Name}` : `Menu of ${user.Name}`}
        onPress={onToggleMenu}
      />
    </>
  );
};

const styles = StyleSheet.create({
  // A low window scrolls what it can't hold.
  place: {flexShrink: 1},
  options: {gap: 8, alignItems: 'flex-end'},
  sideways: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end'},
});
