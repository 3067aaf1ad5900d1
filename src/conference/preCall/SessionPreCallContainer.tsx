import {type RouteProp, useFocusEffect, useNavigation, useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {closeSessionRequest} from '@/core/actions/sessionActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {CALL_ENDED_MESSAGE} from '@/core/messages';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {
  contentCallUUIDSelector,
  isContentOpenedSelector,
  presenterIdSelector,
} from '@/core/selectors/sessionSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';
import {takeSound} from '@/ui/components/players';
import {useSystemUIHangUp} from '../voip/useSystemUI';
import {SessionPreCall} from './SessionPreCall';
import {usePreview} from './usePreview';

type PreCallParams = {PreCall: {isStartAsPresenter?: boolean} | undefined};

/** Where users look at themselves before others see and hear them. */
const SessionPreCallContainer = () => {
  const {getState, dispatch} = useAppStore();
  const navigation = useNavigation();
  const {params} = useRoute<RouteProp<PreCallParams>>();
  const isStartAsPresenter = params?.isStartAsPresenter ?? false;
  usePreview();
  // What still plays would be heard in the call, by the others too.
  useEffect(() => takeSound(() => undefined), []);

  /** Two ways out can be taken at once. The second would lead out of the session. */
  const goBack = useCallback(() => {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  }, [navigation]);

  // The next session may open on this very screen, and its call has one of its own.
  const isSessionOpen = useAppSelector(isContentOpenedSelector);
  useEffect(() => {
    if (!isSessionOpen) {
      goBack();
    }
  }, [isSessionOpen, goBack]);

  /** Whoever doesn't want to join the running call leaves the session, unless work would be lost by it. */
  const closePrecall = useCallback(async () => {
    if (!isStartAsPresenter && (await mayLeaveSession())) {
      dispatch(closeSessionRequest());
    } else {
      goBack();
    }
  }, [isStartAsPresenter, dispatch, goBack]);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          void closePrecall();
          return true;
        }),
      [closePrecall],
    ),
  );

  useSystemUIHangUp(
    useCallback(
      callId => {
        if (callId === contentCallUUIDSelector(getState())) {
          void closePrecall();
        }
      },
      [getState, closePrecall],
    ),
  );

  const leaveEndedCall = useCallback(() => {
    if (navigation.isFocused()) {
      navigation.goBack();
      dispatch(addNotification({text: CALL_ENDED_MESSAGE}));
    }
  }, [navigation, dispatch]);
  useSignalr(signalrEvents.onCallEnded, leaveEndedCall, [leaveEndedCall]);

  // The hub can be away when the call ends. The session, loaded anew, has no presenter then.
  const presenterId = useAppSelector(presenterIdSelector);
  const lastPresenterId = useRef(presenterId);
  useEffect(() => {
    if (lastPresenterId.current && !presenterId && isSessionOpen && !isStartAsPresenter) {
      leaveEndedCall();
    }
    lastPresenterId.current = presenterId;
  }, [presenterId, isSessionOpen, isStartAsPresenter, leaveEndedCall]);

  return <SessionPreCall isStartAsPresenter={isStartAsPresenter} closePrecall={closePrecall} />;
};

export default SessionPreCallContainer;
