/*
 * Returns a function that turns the id of a new session into a list entry. It asks for the session
 * list without text or participants, looks for the id in the answer, and otherwise maps a record
 * put together from the id, the given name and the current user.
 */
import {useCallback} from 'react';
import {timeLimits} from '@/core/api/timeLimits';
import {SessionUserRole} from '@/core/permissions/roles';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {sessionListRequests} from '@/sessions/requests/sessionListRequests';
import {ContentStatus, type ServerSession} from '@/sessions/state/sessionListRecords';
import {sessionMapper} from '@/sessions/state/sessionMapper';
import {useApiFetch} from '@/ui/hooks/useApiFetch';

/** Finds the record of a session that the user has just created. */
export const useNewSession = () => {
  // The user is read from the store at the time of the call, so the callback needn't change with
  // the user.
  const {getState} = useAppStore();
  const apiFetch = useApiFetch();
  return useCallback(
    async (id: number, otherwiseName: string) => {
      const user = userSelector(getState());
      /** What is known of it anyway: a service in trouble must not cost the event its session. */
      const known: ServerSession = {
        Id: id,
        Description: otherwiseName,
        Owner: {Id: user?.Id ?? 0, Name: user?.Name ?? '', IsAccountDeleted: false},
        ThumbnailUrl: '',
        UsersCount: 1,
        FolderId: null,
        Role: SessionUserRole.Owner,
        IsActive: true,
        CreatedOn: '',
        ContentStatus: ContentStatus.Created,
        Permissions: [],
        ActivatedNumberTimes: 1,
      };
      const request = sessionListRequests.getSessionListWithFilteringRequest({
        currentUserId: user?.Id,
      });
      // A rejected request counts as an empty list, so a failed fetch ends in the record above
      // instead of an error.
      const newest = await apiFetch({...request, timeLimit: timeLimits.press}).then(
        ({data}) => data as ServerSession[],
        () => [],
      );
      // The service's own record wins: for id 7 and an answer with 9 and 7, the second is mapped.
      // With 9 alone, `known` is.
      return sessionMapper(newest.find(({Id}) => Id === id) ?? known);
    },
    [apiFetch, getState],
  );
};
