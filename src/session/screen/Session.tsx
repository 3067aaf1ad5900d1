import {withErrorBoundary} from '@/ui/components/errors/withErrorBoundary';
import {AlertOverlay} from '@/ui/components/sheets/AlertOverlay';
import {JOIN_CONFERENCE_MESSAGE} from '../sessionMessages';

type SessionProps = {
  isJoinConferenceAlertVisible: boolean;
  onJoinConference: () => void;
  onDeclineConference: () => void;
};

/** What lies over the whole session: the question whether to join the call that has begun. */
export const Session = withErrorBoundary(
  ({isJoinConferenceAlertVisible, onJoinConference, onDeclineConference}: SessionProps) => (
    <AlertOverlay
      isVisible={isJoinConferenceAlertVisible}
      title={JOIN_CONFERENCE_MESSAGE}
      buttons={[
        {text: 'Yes', onPress: onJoinConference},
        {text: 'No', onPress: onDeclineConference},
      ]}
    />
  ),
);
