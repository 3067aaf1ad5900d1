import {memo, type ReactNode, type Ref, useRef} from 'react';
import {
  AudioOutputActionSheetContainer,
  type AudioOutputActionSheetHandle,
} from '@/conference/audio/AudioOutputActionSheetContainer';
import {useSystemUIHangUp, useSystemUIMuteAudio} from '@/conference/voip/useSystemUI';
import {
  jitsiAudioMutedChanged,
  jitsiRequestLocalVideoMute,
  jitsiRequestToggleCamera,
} from '@/core/actions/conferenceActions';
import {closeSessionRequest, leaveConference} from '@/core/actions/sessionActions';
import {
  audioTrackByParticipantIdSelector,
  isJitsiConferenceInitedSelector,
  jitsiParticipantsSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {contentCallUUIDSelector, isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {appInfo} from '@/platform/appInfo';
import {calls} from '@/platform/calls';
import type {SheetHandle} from '../sheet/useSheet';
import {ConferenceActionBar} from './ConferenceActionBar';

type ConferenceActionBarContainerProps = {
  ref: Ref<SheetHandle>;
  isVisible: boolean;
  children: ReactNode;
};

/** What users do with their own camera, microphone and call. */
export const ConferenceActionBarContainer = memo(
  ({ref, isVisible, children}: ConferenceActionBarContainerProps) => {
    const dispatch = useAppDispatch();
    const userId = useAppSelector(currentUserIdSelector);
    const participantId = useAppSelector(
      state => (userId !== undefined && jitsiParticipantsSelector(state).get(userId)?.id) || null,
    );
    const videoTrack = useAppSelector(videoTrackByParticipantIdSelector(participantId));
    const audioTrack = useAppSelector(audioTrackByParticipantIdSelector(participantId));
    const hasConference = useAppSelector(isJitsiConferenceInitedSelector);
    const audioOutput = useRef<AudioOutputActionSheetHandle>(null);
    const callId = useAppSelector(contentCallUUIDSelector);

    // The same call on the phone's own screen, on a headset or in a car
    useSystemUIHangUp(endedId => {
      if (endedId === callId) {
        dispatch(closeSessionRequest());
      }
    });
    useSystemUIMuteAudio((mutedId, isMuted) => {
      if (mutedId === callId) {
        dispatch(jitsiAudioMutedChanged({isAudioMuted: isMuted}));
      }
    });

    const isVideoMuted = videoTrack?.muted ?? true;
    const isAudioMuted = audioTrack?.muted ?? true;
    return (
      <>
        <ConferenceActionBar
          ref={ref}
          isVisible={isVisible}
          isLocalVideoMuted={isVideoMuted}
          isLocalAudioMuted={isAudioMuted}
          isLocalVideoAvailable={Boolean(videoTrack)}
          // The other camera's picture would miss a call that is just coming up.
          isSwitchCameraAvailable={hasConference && !isVideoMuted}
          isLocalAudioAvailable={Boolean(audioTrack)}
          // Also a call that never comes up can be ended.
          isHangupButtonDisabled={!useAppSelector(isStartedContentSelector)}
          isChangeAudioOutputAvailable={hasConference}
          onSwitchCamera={() => dispatch(jitsiRequestToggleCamera())}
          onToggleVideo={() => dispatch(jitsiRequestLocalVideoMute({isVideoMuted: !isVideoMuted}))}
          onHangup={() => dispatch(leaveConference())}
          onToggleAudio={() => {
            dispatch(jitsiAudioMutedChanged({isAudioMuted: !isAudioMuted}));
            if (appInfo.system === 'ios') {
              calls.setMuted(callId, !isAudioMuted);
            }
          }}
          openAudioOutputSheet={() => audioOutput.current?.openAudioOutputActionSheet()}
        >
          {children}
        </ConferenceActionBar>
        <AudioOutputActionSheetContainer
          ref={audioOutput}
          isChangeAudioOutputAvailable={hasConference}
        />
      </>
    );
  },
);
