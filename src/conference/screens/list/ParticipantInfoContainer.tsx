import {memo} from 'react';
import {
  jitsiAudioMutedChanged,
  jitsiRequestLocalVideoMute,
  jitsiSelectParticipantInLargeVideo,
  setRemoteUserAudioState,
  setRemoteUserVideoState,
} from '@/core/actions/conferenceActions';
import type {ContentUser} from '@/core/records/contentUser';
import {
  audioTrackByParticipantIdSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {presenterIdSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {ParticipantInfo} from './ParticipantInfo';

type ParticipantInfoContainerProps = {user: ContentUser; participantId: string | null};

export const ParticipantInfoContainer = memo(
  ({user, participantId}: ParticipantInfoContainerProps) => {
    const dispatch = useAppDispatch();
    const presenterId = useAppSelector(presenterIdSelector);
    const currentUserId = useAppSelector(currentUserIdSelector);
    const isOwnRow = user.Id === currentUserId;
    const videoTrack = useAppSelector(videoTrackByParticipantIdSelector(participantId));
    const audioTrack = useAppSelector(audioTrackByParticipantIdSelector(participantId));

    // The row changes when the participant's phone has done it.
    const toggleVideo = () => {
      if (videoTrack) {
        const {muted} = videoTrack;
        dispatch(
          isOwnRow
            ? jitsiRequestLocalVideoMute({isVideoMuted: !muted})
            : setRemoteUserVideoState({userId: user.Id, videoState: muted}),
        );
      }
    };
    const toggleAudio = () => {
      if (audioTrack) {
        const {muted} = audioTrack;
        dispatch(
          isOwnRow
            ? jitsiAudioMutedChanged({isAudioMuted: !muted})
            : setRemoteUserAudioState({userId: user.Id, audioState: muted}),
        );
      }
    };

    return (
      <ParticipantInfo
        participantId={participantId}
        userName={user.Name}
        avatarUrl={user.AvatarUrl}
        // Until the session has a presenter, nobody steers the others.
        isParticipantPresenter={Boolean(presenterId) && user.Id === presenterId}
        isPresenter={Boolean(presenterId) && currentUserId === presenterId}
        videoMuted={videoTrack?.muted ?? true}
        audioMuted={audioTrack?.muted ?? true}
        onPress={() => participantId && dispatch(jitsiSelectParticipantInLargeVideo(participantId))}
        onToggleVideo={toggleVideo}
        onToggleAudio={toggleAudio}
      />
    );
  },
);
