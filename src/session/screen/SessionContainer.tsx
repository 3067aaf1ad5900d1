import {NavigationContext} from '@react-navigation/native';
import type {ReactNode} from 'react';
import {ChatEvents} from '@/chat/ChatEvents';
import {AudioRoutesEvents} from '@/conference/audio/AudioRoutesEvents';
import {closeJoinConferenceAlert, closeSessionRequest} from '@/core/actions/sessionActions';
import {mayLeaveSession} from '@/core/navigation/leaveGuards';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  isJoinConferenceAlertVisibleSelector,
  isSessionNavigationAvailableSelector,
} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {ActionResponseModalList} from '@/forms/actions/ActionResponseModalList';
import {PagesContentEvents} from '@/pages/PagesContentEvents';
import {calls} from '@/platform/calls';
import {ContentFoldersContainer} from '../events/ContentFoldersContainer';
import {ContentReviewsContainer} from '../events/ContentReviewsContainer';
import {OpenSessionEvents} from '../events/OpenSessionEvents';
import {UsersEventsContainer} from '../events/UsersEventsContainer';
import {LoadingSession} from './LoadingSession';
import {Session} from './Session';
import {useOwnPushFilter} from './useOwnPushFilter';

/**
 * Keeps the open session in step with what others do, whichever of its screens is in front. Its tabs
 * (the children) come when the session's data are there.
 */
export const SessionContainer = ({children}: {children: ReactNode}) => {
  const dispatch = useAppDispatch();
  const isNavigationAvailable = useAppSelector(isSessionNavigationAvailableSelector);
  const isJoinConferenceAlertVisible = useAppSelector(isJoinConferenceAlertVisibleSelector);
  useOwnPushFilter();

  const onJoinConference = () => {
    dispatch(closeJoinConferenceAlert());
    calls.endAll();
    navigateToRoute(routes.SessionPreCall);
  };

  // Who would lose answers by it may stay, outside the call.
  const onDeclineConference = async () => {
    dispatch((await mayLeaveSession()) ? closeSessionRequest() : closeJoinConferenceAlert());
  };

  return (
    <>
      <ContentFoldersContainer />
      <UsersEventsContainer />
      <ChatEvents />
      <PagesContentEvents />
      <ContentReviewsContainer />
      <AudioRoutesEvents />
      <OpenSessionEvents />
      {isNavigationAvailable ? children : <LoadingSession />}
      {/* Outside of this screen, or a photo that is open over it would keep them away. */}
      <NavigationContext value={undefined}>
        <ActionResponseModalList />
        <Session
          isJoinConferenceAlertVisible={isJoinConferenceAlertVisible}
          onJoinConference={onJoinConference}
          onDeclineConference={onDeclineConference}
        />
      </NavigationContext>
    </>
  );
};
