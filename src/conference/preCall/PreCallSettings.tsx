import type {Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ShownUser} from '@/core/records/contentUser';
import {
  AudioOutputActionSheetContainer,
  type AudioOutputActionSheetHandle,
} from '../audio/AudioOutputActionSheetContainer';
import {ParticipantLargeVideo} from '../screens/stage/ParticipantLargeVideo';
import {AudioLevelContainer} from './AudioLevelContainer';
import {PreCallButton} from './PreCallButton';

type PreCallSettingsProps = {
  currentUser: ShownUser | null;
  audioOutputSheet: Ref<AudioOutputActionSheetHandle>;
  isLocalVideoMuted: boolean;
  isLocalAudioMuted: boolean;
  isLocalVideoAvailable: boolean;
  isLocalAudioAvailable: boolean;
  onSwitchCameraHandler: () => void;
  onMuteLocalVideoHandler: () => void;
  onMuteLocalAudioHandler: () => void;
  openAudioOutputActionSheet: () => void;
};

export const PreCallSettings = ({
  currentUser,
  audioOutputSheet,
  isLocalVideoMuted,
  isLocalAudioMuted,
  isLocalVideoAvailable,
  isLocalAudioAvailable,
  onSwitchCameraHandler,
  onMuteLocalVideoHandler,
  onMuteLocalAudioHandler,
  openAudioOutputActionSheet,
}: PreCallSettingsProps) => (
  <View style={styles.settings}>
    <View style={styles.video}>
      {currentUser && <ParticipantLargeVideo user={currentUser} />}
      <AudioLevelContainer />
      <View style={styles.bar}>
        <PreCallButton
          name="flip-camera-android"
          size={27}
          accessibilityLabel="Switch camera"
          disabled={!isLocalVideoAvailable || isLocalVideoMuted}
          onPress={onSwitchCameraHandler}
        />
        <PreCallButton
          name={isLocalVideoMuted ? 'videocam-off' : 'videocam'}
          accessibilityLabel={isLocalVideoMuted ? 'Turn camera on' : 'Turn camera off'}
          disabled={!isLocalVideoAvailable}
          onPress={onMuteLocalVideoHandler}
        />
        <PreCallButton
          name={isLocalAudioMuted ? 'mic-off' : 'mic'}
          accessibilityLabel={isLocalAudioMuted ? 'Turn microphone on' : 'Turn microphone off'}
          disabled={!isLocalAudioAvailable}
          onPress={onMuteLocalAudioHandler}
        />
        <PreCallButton
          name="volume-source"
          iconType="material-community"
          accessibilityLabel="Audio output"
          disabled={!isLocalAudioAvailable}
          onPress={openAudioOutputActionSheet}
        />
      </View>
    </View>
    <AudioOutputActionSheetContainer
      ref={audioOutputSheet}
      isChangeAudioOutputAvailable={isLocalAudioAvailable}
    />
  </View>
);

const styles = StyleSheet.create({
  settings: {flex: 3, width: '100%', maxWidth: 600},
  video: {flex: 1, borderRadius: 5, overflow: 'hidden'},
  bar: {
    position: 'absolute',
    bottom: 10,
    left: 20,
    right: 20,
    maxWidth: 400,
    marginHorizontal: 'auto',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderRadius: 5,
    backgroundColor: '#767676',
  },
});
