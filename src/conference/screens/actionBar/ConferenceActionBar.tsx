import type {ReactNode, Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {ActionBarContainer} from '../sheet/ActionBarContainer';
import type {SheetHandle} from '../sheet/useSheet';
import {ActionButton} from './ActionButton';

type ConferenceActionBarProps = {
  ref: Ref<SheetHandle>;
  isVisible: boolean;
  children: ReactNode;
  isLocalVideoMuted: boolean;
  isLocalAudioMuted: boolean;
  isLocalVideoAvailable: boolean;
  isSwitchCameraAvailable: boolean;
  isLocalAudioAvailable: boolean;
  isHangupButtonDisabled: boolean;
  isChangeAudioOutputAvailable: boolean;
  onSwitchCamera: () => void;
  onToggleVideo: () => void;
  onHangup: () => void;
  onToggleAudio: () => void;
  openAudioOutputSheet: () => void;
};

export const ConferenceActionBar = ({
  ref,
  isVisible,
  children,
  isLocalVideoMuted,
  isLocalAudioMuted,
  isLocalVideoAvailable,
  isSwitchCameraAvailable,
  isLocalAudioAvailable,
  isHangupButtonDisabled,
  isChangeAudioOutputAvailable,
  onSwitchCamera,
  onToggleVideo,
  onHangup,
  onToggleAudio,
  openAudioOutputSheet,
}: ConferenceActionBarProps) => (
  <ActionBarContainer
    ref={ref}
    isVisible={isVisible}
    actionBar={
      <View style={styles.buttons}>
        <ActionButton
          icon="autorenew"
          accessibilityLabel="Switch camera"
          isDisabled={!isSwitchCameraAvailable}
          onPress={onSwitchCamera}
        />
        <ActionButton
          icon={isLocalVideoMuted ? 'videocam-off' : 'videocam'}
          accessibilityLabel={isLocalVideoMuted ? 'Turn camera on' : 'Turn camera off'}
          isDisabled={!isLocalVideoAvailable}
          onPress={onToggleVideo}
        />
        <ActionButton
          icon="call-end"
          accessibilityLabel="Hang up"
          isDangerous
          isDisabled={isHangupButtonDisabled}
          onPress={onHangup}
        />
        <ActionButton
          icon={isLocalAudioMuted ? 'mic-off' : 'mic'}
          accessibilityLabel={isLocalAudioMuted ? 'Turn microphone on' : 'Turn microphone off'}
          isDisabled={!isLocalAudioAvailable}
          onPress={onToggleAudio}
        />
        <ActionButton
          icon="volume-source"
          iconType="material-community"
          accessibilityLabel="Audio output"
          isDisabled={!isChangeAudioOutputAvailable}
          onPress={openAudioOutputSheet}
        />
      </View>
    }
  >
    {children}
  </ActionBarContainer>
);

const styles = StyleSheet.create({
  buttons: {width: '100%', flexDirection: 'row', justifyContent: 'space-around'},
});
