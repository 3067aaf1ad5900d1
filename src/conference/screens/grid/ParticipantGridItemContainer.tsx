import {memo} from 'react';
import {StyleSheet} from 'react-native';
import type {ContentUser} from '@/core/records/contentUser';
import {
  recordedUserSelector,
  recordingInProcessSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {PresenterIndicator, UserName} from '@/users/indicators/participantMarks';
import {ParticipantPreviewContainer} from '@/users/preview/ParticipantPreviewContainer';
import {RecordingTimer} from '@/users/recording/RecordingTimer';
import {isPresenterSelector} from '../../isPresenterSelector';

type ParticipantGridItemProps = {
  user: ContentUser;
  participantId: string | null;
  /** Something else lies over it and takes the press. */
  isCovered?: boolean;
};

/** One participant on the stage. It reads nothing of the others, whose phones never rest. */
export const ParticipantGridItemContainer = memo(
  ({user, participantId, isCovered}: ParticipantGridItemProps) => {
    const videoTrack = useAppSelector(videoTrackByParticipantIdSelector(participantId));
    const isPresenter = useAppSelector(isPresenterSelector(user.Id));
    const isRecorded = useAppSelector(
      state => recordingInProcessSelector(state) && recordedUserSelector(user.Id)(state),
    );
    return (
      <ParticipantPreviewContainer
        user={user}
        participantId={isCovered ? null : participantId}
        videoTrack={videoTrack}
        zOrder={0}
        style={styles.tile}
        topLeftPanel={isRecorded && <RecordingTimer />}
        bottomLeftPanel={
          <>
            {isPresenter && <PresenterIndicator />}
            <UserName name={user.Name} />
          </>
        }
      />
    );
  },
);

const styles = StyleSheet.create({tile: {flex: 1}});
