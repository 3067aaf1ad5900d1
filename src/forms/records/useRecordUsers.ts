import {useEffect, useMemo, useState} from 'react';
import {SessionUserRole} from '@/core/permissions/roles';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {formsRequests} from '@/forms/formsRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {getDefaultFormRecordUser} from './formRecord';

type FormSettings = {HideOtherUsers: boolean};

/** Whose records the user may look at, and whose are shown. Until the form allows it: only the own. */
export const useRecordUsers = (formPrototypeId: number) => {
  const apiFetch = useApiFetch();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const currentUserId = useAppSelector(currentUserIdSelector) ?? 0;
  const sessionUsers = useAppSelector(currentContentUsersSelector);
  const [areOthersShown, setAreOthersShown] = useState(false);
  const [chosenId, setChosenId] = useState(currentUserId);

  useEffect(() => {
    if (!contentId) {
      return;
    }
    const controller = new AbortController();
    const request = formsRequests.getFormSettingsRequest({contentId, formPrototypeId});
    apiFetch(request, controller.signal)
      .then(({data}) => setAreOthersShown(!(data as FormSettings).HideOtherUsers))
      .catch(
        error =>
          controller.signal.aborted || console.warn('The form settings were not loaded', error),
      );
    return () => controller.abort();
  }, [apiFetch, contentId, formPrototypeId]);

  const users = useMemo(
    () => [
      getDefaultFormRecordUser(currentUserId),
      ...sessionUsers
        .filter(
          ({Id, IsDeleted, Role}) =>
            areOthersShown &&
            Id !== currentUserId &&
            !IsDeleted &&
            Role !== SessionUserRole.Reviewer,
        )
        .map(({Id, Name}) => ({userId: Id, name: Name})),
    ],
    [currentUserId, sessionUsers, areOthersShown],
  );

  return {
    users,
    // Whoever has left the session can't be chosen any more.
    selectedUser: users.find(({userId}) => userId === chosenId) ?? users[0],
    setChosenId,
  };
};
