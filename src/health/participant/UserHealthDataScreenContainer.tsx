/*
 * Brings together a person's profile and what is needed to load their values. The user's id comes
 * from the route and the session's from the store; the profile starts from the session's list of
 * users and gives way to the service's answer. A chart opened here gets both ids on top of its own
 * parameters.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {toRecord} from '@/core/api/outsideValues';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {INVITES_DEFAULT_ERROR_MESSAGE} from '@/users/invites/sessionInvite';
import {usersRequests} from '@/users/usersRequests';
import {UserHealthDataInfo} from './UserHealthDataInfo';
import {
  getUserInfoFromContentUser,
  getUserInfoFromUser,
  type ServerUser,
  type UserInfo,
} from './userInfo';

/** What the session knows shows at once, what the service adds replaces it. */
const useUserInfo = (userId: number) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const participant = useAppSelector(currentContentUsersSelector).find(({Id}) => Id === userId);
  const [loaded, setLoaded] = useState<UserInfo>();

  useEffect(() => {
    const leaving = new AbortController();
    const load = async () => {
      const request = usersRequests.getUserByIdRequest({userId});
      const {data} = await apiFetch(request, leaving.signal);
      setLoaded(getUserInfoFromUser(toRecord(data as ServerUser)));
    };
    // A failed load only brings a notice: what the session knows of the user, if anything, stays
    // on the screen.
    load().catch(failure => {
      // Leaving aborts the call, and a failure after that concerns nobody on the next screen.
      if (!leaving.signal.aborted) {
        const text = getServiceMessage(failure, INVITES_DEFAULT_ERROR_MESSAGE);
        dispatch(addNotification({text}));
      }
    });
    return () => leaving.abort();
  }, [userId, apiFetch, dispatch]);

  // The profile is replaced whole, not merged: an email missing from the service's answer isn't
  // filled in from the session.
  return loaded ?? (participant && getUserInfoFromContentUser(participant));
};

const UserHealthDataScreenContainer = () => {
  // The cast checks nothing at run time: whoever opens the route must give a number, since a
  // userId of '7' would match no participant with the Id 7.
  const {userId} = useRoute().params as {userId: number};
  const contentId = useAppSelector(contentSelector)?.contentId;
  const user = useUserInfo(userId);
  return (
    <UserHealthDataInfo
      userId={userId}
      user={user}
      contentId={contentId}
      onGoBack={goBack}
      onOpenHealthData={chart =>
        navigateToRoute(routes.UserHealthDataChart, {...chart, userId, contentId})
      }
    />
  );
};

export default UserHealthDataScreenContainer;
