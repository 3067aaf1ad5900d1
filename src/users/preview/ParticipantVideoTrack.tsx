/*
 * Chooses between live video and the still picture for one participant, and lays connection
 * figures over either when the configuration asks for them. Whether the video is live follows from
 * the track and the caller's switch; the store only tells which camera is in use.
 */
import {getGlobalConfig} from '@/core/config/globalConfig';
import {CameraFacingMode, type JitsiTrackRecord} from '@/core/records/call';
import type {ShownUser} from '@/core/records/contentUser';
import {cameraSettingsSelector} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {BlurPicture} from './BlurPicture';
import {ConnectionStatsContainer} from './ConnectionStatsContainer';
import {VideoTrack} from './VideoTrack';

export type VideoOfParticipant = {
  videoTrack?: JitsiTrackRecord | null;
  /** For a covered screen: live video costs battery there, too. */
  isVideoDisabled?: boolean;
  zOrder?: number;
};

type ParticipantVideoTrackProps = VideoOfParticipant & {user: ShownUser};

/** What a participant's camera sees; while it is off, the participant's own picture. */
export const ParticipantVideoTrack = ({
  user,
  videoTrack,
  isVideoDisabled,
  zOrder,
}: ParticipantVideoTrackProps) => {
  // Matters for the local track alone: a remote participant's video is never mirrored, whichever
  // camera is chosen here.
  const isFrontCamera = useAppSelector(
    state => cameraSettingsSelector(state).facingMode === CameraFacingMode.USER,
  );
  // A missing track, a muted one or a disabled video each lead to the picture. The figures below
  // don't depend on this, so they can also appear over the picture.
  const isLive = !isVideoDisabled && videoTrack && !videoTrack.muted;
  return (
    <>
      {isLive ? (
        <VideoTrack
          stream={videoTrack.jitsiTrack.getOriginalStream()}
          isMirrored={videoTrack.local && isFrontCamera}
          zOrder={zOrder}
        />
      ) : (
        <BlurPicture url={user.AvatarUrl} name={user.Name} isDisabled={user.IsDeleted} />
      )}
      {getGlobalConfig()?.isConnectionStatsVisible && videoTrack?.participantId && (
        <ConnectionStatsContainer participantId={videoTrack.participantId} />
      )}
    </>
  );
};
