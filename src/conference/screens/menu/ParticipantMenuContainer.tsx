import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {
  setRemoteUserAudioState,
  setRemoteUserVideoState,
  takeRemoteSnapshot,
} from '@/core/actions/conferenceActions';
import {notifyToggleFlash} from '@/core/actions/userActions';
import type {ContentUser} from '@/core/records/contentUser';
import {recordingStateStatus} from '@/core/records/recording';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {
  audioTrackByParticipantIdSelector,
  contentRecordingSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {isPresenterSelector} from '../../isPresenterSelector';
import {ParticipantMenu} from './ParticipantMenu';
import {useRecordingNotices} from './useRecordingNotices';

type ParticipantMenuContainerProps = {user: ContentUser; participantId: string | null};

/** What the presenter can do with the participant who is shown large. Nobody else sees any of it. */
export const ParticipantMenuContainer = ({user, participantId}: ParticipantMenuContainerProps) => {
  const dispatch = useAppDispatch();
  const {width, height} = useWindowDimensions();
  const [isOpen, setIsOpen] = useState(false);
  useRecordingNotices();

  const currentUserId = useAppSelector(currentUserIdSelector);
  const isPresenter = useAppSelector(isPresenterSelector(currentUserId));
  const videoTrack = useAppSelector(videoTrackByParticipantIdSelector(participantId));
  const audioTrack = useAppSelector(audioTrackByParticipantIdSelector(participantId));
  const {isRecordingEnabled} = useAppSelector(tenantSettingsSelector);
  const isAnotherRecorded = useAppSelector(state => {
    const {userId, isStarted, localRecordingStatus} = contentRecordingSelector(state);
    const {PAUSE, PENDING} = recordingStateStatus;
    const isUnderWay =
      isStarted || localRecordingStatus === PAUSE || localRecordingStatus === PENDING;
    return userId !== user.Id && isUnderWay;
  });

  if (!isPresenter) {
    return null;
  }
  // The options change when the participant's phone reports what it has done.
  return (
    <ParticipantMenu
      user={user}
      isOpen={isOpen}
      isPortraitMode={width <= height}
      isRecordingAvailable={Boolean(isRecordingEnabled) && !isAnotherRecorded}
      isMuteActionAvailable={user.Id !== currentUserId}
      videoMuted={videoTrack?.muted}
      audioMuted={audioTrack?.muted}
      onToggleMenu={() => setIsOpen(!isOpen)}
      onTakeSnapshot={() => dispatch(takeRemoteSnapshot(user.Id))}
      onToggleFlash={() => dispatch(notifyToggleFlash({userId: user.Id, value: !user.flash}))}
      onToggleVideo={() =>
        videoTrack &&
        dispatch(setRemoteUserVideoState({userId: user.Id, videoState: videoTrack.muted}))
      }
      onToggleAudio={() =>
        audioTrack &&
        dispatch(setRemoteUserAudioState({userId: user.Id, audioState: audioTrack.muted}))
      }
    />
  );
};
