import {useRef} from 'react';
import {
  changePreviewFacingMode,
  jitsiRequestToggleCamera,
  togglePreviewAudio,
  togglePreviewVideo,
} from '@/core/actions/conferenceActions';
import {isFrontCameraSelector} from '@/core/selectors/appSettingsSelectors';
import {cameraSettingsSelector} from '@/core/selectors/conferenceSelectors';
import {currentUserIdSelector, userSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import type {AudioOutputActionSheetHandle} from '../audio/AudioOutputActionSheetContainer';
import {localTrackSelector} from '../devices/localTracks';
import {getFacingModeOnSwitch} from './getFacingModeOnSwitch';
import {PreCallSettings} from './PreCallSettings';

const videoTrackSelector = localTrackSelector('video');
const audioTrackSelector = localTrackSelector('audio');

/** What the user changes here holds for the call, and for the next one. */
export const PreCallSetingsContainer = () => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(currentUserIdSelector);
  const sessionUser = useAppSelector(currentContentUsersSelector).find(({Id}) => Id === userId);
  // Whoever has just been invited isn't among the session's people yet.
  const account = useAppSelector(userSelector);
  const videoTrack = useAppSelector(videoTrackSelector);
  const audioTrack = useAppSelector(audioTrackSelector);
  const {facingMode} = useAppSelector(cameraSettingsSelector);
  const isFrontCamera = useAppSelector(isFrontCameraSelector);
  const audioOutputSheet = useRef<AudioOutputActionSheetHandle>(null);

  return (
    <PreCallSettings
      currentUser={sessionUser ?? account}
      audioOutputSheet={audioOutputSheet}
      isLocalVideoMuted={videoTrack?.muted ?? false}
      isLocalAudioMuted={audioTrack?.muted ?? false}
      isLocalVideoAvailable={Boolean(videoTrack)}
      isLocalAudioAvailable={Boolean(audioTrack)}
      onSwitchCameraHandler={() => {
        dispatch(changePreviewFacingMode(getFacingModeOnSwitch(facingMode, isFrontCamera)));
        dispatch(jitsiRequestToggleCamera());
      }}
      onMuteLocalVideoHandler={() =>
        videoTrack &&
        dispatch(togglePreviewVideo({trackId: videoTrack.trackId, muted: !videoTrack.muted}))
      }
      onMuteLocalAudioHandler={() =>
        audioTrack &&
        dispatch(togglePreviewAudio({trackId: audioTrack.trackId, muted: !audioTrack.muted}))
      }
      openAudioOutputActionSheet={() => audioOutputSheet.current?.openAudioOutputActionSheet()}
    />
  );
};
