import {memo} from 'react';
import {DEFAULT_PARTICIPANT_ID} from '@/core/records/call';
import type {ShownUser} from '@/core/records/contentUser';
import {
  participantIdByUserIdSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {ParticipantVideoTrack} from '@/users/preview/ParticipantVideoTrack';

/** One participant over the whole area. Before the call it is the user's own camera. */
export const ParticipantLargeVideo = memo(({user}: {user: ShownUser}) => {
  const participantId = useAppSelector(participantIdByUserIdSelector(user.Id));
  const videoTrack = useAppSelector(
    videoTrackByParticipantIdSelector(participantId ?? DEFAULT_PARTICIPANT_ID),
  );
  return <ParticipantVideoTrack user={user} videoTrack={videoTrack} zOrder={0} />;
});
