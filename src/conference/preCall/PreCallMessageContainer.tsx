import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {joinSessionConference, startConferenceAsPresentor} from '@/core/actions/sessionActions';
import {withinTime} from '@/core/api/withinTime';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {useAppDispatch} from '@/core/store/hooks';
import {levelMeter} from '@/platform/recorder';
import {PreCallMessage} from './PreCallMessage';

/** The microphone can still be opening, and in a browser that asks for it never come. */
const LONGEST_STOP = 3_000;

export const PreCallMessageContainer = ({isStartAsPresenter}: {isStartAsPresenter: boolean}) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [isJoining, setIsJoining] = useState(false);

  const onJoinCall = async () => {
    setIsJoining(true);
    try {
      // The meter leaves an iPhone's sound set to playing alone: it must be through before the call begins.
      await withinTime({timeLimit: LONGEST_STOP}, levelMeter.stop);
    } catch (failure) {
      console.warn('The call begins beside the level of the microphone', failure);
    }
    setIsJoining(false);
    if (!navigation.isFocused()) {
      return; // The user has left meanwhile.
    }
    if (isStartAsPresenter) {
      dispatch(startConferenceAsPresentor());
    } else {
      dispatch(joinSessionConference());
      navigateToRoute(routes.SessionCall);
    }
  };

  return <PreCallMessage isJoining={isJoining} onJoinCall={onJoinCall} />;
};
