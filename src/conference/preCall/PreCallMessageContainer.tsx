import {useNavigation} from '@react-navigation/native';
import {joinSessionConference, startConferenceAsPresentor} from '@/core/actions/sessionActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {useAppDispatch} from '@/core/store/hooks';
import {levelMeter} from '@/platform/recorder';
import {PreCallMessage} from './PreCallMessage';

export const PreCallMessageContainer = ({isStartAsPresenter}: {isStartAsPresenter: boolean}) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();

  const onJoinCall = async () => {
    // The meter leaves an iPhone's sound set to playing alone: it must be through before the call begins.
    await levelMeter.stop();
    if (!navigation.isFocused()) {
      return; // A second press, or the user has left meanwhile.
    }
    if (isStartAsPresenter) {
      dispatch(startConferenceAsPresentor());
    } else {
      dispatch(joinSessionConference());
      navigateToRoute(routes.SessionCall);
    }
  };

  return <PreCallMessage onJoinCall={onJoinCall} />;
};
