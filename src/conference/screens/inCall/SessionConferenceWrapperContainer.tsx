import {routes} from '@/core/navigation/routes';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {withErrorBoundary} from '@/ui/components/errors';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {ConferenceCallContainer} from '../stage/ConferenceCallContainer';
import {SessionConference} from './SessionConference';

/** An error in what the stage draws must not end the call. */
const Stage = withErrorBoundary(ConferenceCallContainer);

/** It stands beside the session's tabs from the start, and costs nothing until the user joins the call. */
const SessionConferenceWrapperContainer = () => {
  useAndroidBackButton({route: routes.SessionTabs, mode: AndroidBackMode.InCall});
  return useAppSelector(isStartedContentSelector) ? (
    <>
      <Stage />
      <SessionConference />
    </>
  ) : null;
};

export default SessionConferenceWrapperContainer;
