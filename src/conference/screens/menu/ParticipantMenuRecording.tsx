import {
  continueRecording,
  pauseRecording,
  prepareRecording,
  setRecordedUserId,
  setRecordingLocalStatus,
  stopRecording,
} from '@/core/actions/recordingActions';
import {recordingStateStatus} from '@/core/records/recording';
import {contentRecordingSelector} from '@/core/selectors/conferenceSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {ParticipantOption} from './ParticipantOption';
import {getRecordingOptions} from './recordingSteps';

const RED = '#D00';

type ParticipantMenuRecordingProps = {userId: number; isPortraitMode: boolean};

export const ParticipantMenuRecording = ({
  userId,
  isPortraitMode,
}: ParticipantMenuRecordingProps) => {
  const dispatch = useAppDispatch();
  const contentId = useAppSelector(state => contentSelector(state)?.contentId);
  const status = useAppSelector(state => contentRecordingSelector(state).localRecordingStatus);
  const {icon, text, step, canStop} = getRecordingOptions(status);
  const isPending = status === recordingStateStatus.PENDING;

  const steps = {
    start: () => {
      if (contentId !== undefined) {
        dispatch(setRecordedUserId(userId));
        dispatch(prepareRecording({contentId, selectedUserId: userId}));
      }
    },
    pause: () => dispatch(pauseRecording()),
    continue: () => dispatch(continueRecording()),
    stop: () => dispatch(stopRecording()),
  };
  const take = (chosen: keyof typeof steps) => {
    // No second step before the service has answered this one.
    dispatch(setRecordingLocalStatus(recordingStateStatus.PENDING));
    steps[chosen]();
  };

  return (
    <>
      <ParticipantOption
        icon={icon}
        optionText={text}
        iconColor={RED}
        isPortraitMode={isPortraitMode}
        disabled={isPending}
        onPress={() => step && take(step)}
      />
      {canStop && (
        <ParticipantOption
          icon="stop-circle"
          optionText="Stop"
          iconColor={RED}
          isPortraitMode={isPortraitMode}
          disabled={isPending}
          onPress={() => take('stop')}
        />
      )}
    </>
  );
};
