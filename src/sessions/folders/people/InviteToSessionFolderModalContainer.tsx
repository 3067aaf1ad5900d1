/*
 * Shares a folder with chosen people in a chosen role. It first loads who is in the folder, so
 * that the search can leave them out, and then InviteUserForm works on the role and search state
 * held here. Sending passes the selected ids to the service, adds them to the excluded ones and
 * has the folders reloaded. The outcome is told in an alert, and the selection is emptied
 * afterwards.
 */
import {useEffect, useState} from 'react';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {InviteUserForm} from '@/users/invites/send/InviteUserForm';
import {emptySearch} from '@/users/search';
import {sessionsFoldersRequests} from '../../requests/sessionsFoldersRequests';
import {getSessionsFoldersRequest} from '../../state/sessionsActions';
import {getFolderRoles, type SessionsFolderUser} from './folderRoles';
import {PeoplePage} from './PeoplePage';

type InviteToSessionFolderProps = {folderId: number};

const InviteToSessionFolderContainer = ({folderId}: InviteToSessionFolderProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const userRoles = getFolderRoles(useAppSelector(tenantSettingsSelector));
  // The first role, Collaborator, is preselected. useState takes it on mounting only, so a later
  // change of the tenant settings does not alter the choice.
  const [role, setRole] = useState(userRoles[0]);
  // The value and its setter go to the form as a pair. Because they live here, sendInvites can
  // read the selection and clear it.
  const search = useState(emptySearch);
  const [{selected}, changeSearch] = search;
  const [excludedUsersIds, setExcludedUsersIds] = useState<number[]>([]);
  // Starts as true, so the form counts as loading from its first render, before the effect has
  // sent the request. It turns false after a failed load too, and the form can then still be used.
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    apiFetch(sessionsFoldersRequests.getUsersSessionsFolderRequest({folderId}))
      .then(({data}) => setExcludedUsersIds((data as SessionsFolderUser[]).map(({Id}) => Id)))
      // The search then also offers people who are in the folder already.
      .catch(failure => console.debug("The folder's users did not come", failure))
      .finally(() => setIsLoading(false));
  }, [apiFetch, folderId]);

  const sendInvites = async () => {
    // Taken once before the wait, so the ids that are excluded later are exactly those that were
    // sent, even if the selection changes in between.
    const usersIds = selected.map(({Id}) => Id);
    setIsLoading(true);
    try {
      await apiFetch(
        sessionsFoldersRequests.addUserSessionsFolderRequest({
          folderId,
          usersIds,
          role: role.value,
        }),
      );
      // The request for the members is not repeated. With 4 and 7 in the folder and 9 invited, the
      // list becomes 4, 7, 9, and the search stops offering 9.
      setExcludedUsersIds(ids => [...ids, ...usersIds]);
      dispatch(getSessionsFoldersRequest());
      showAlert('', 'Folder has been successfully shared.');
    } catch (failure) {
      showAlert('', getServiceMessage(failure));
    }
    // Runs after success and failure alike, because the catch does not rethrow. Only the selection
    // is emptied; the other fields of the search are kept.
    changeSearch(known => ({...known, selected: []}));
    setIsLoading(false);
  };

  return (
    <InviteUserForm
      // Nobody without an account can be in a folder.
      isForAccountsOnly
      isLoading={isLoading}
      userRoles={userRoles}
      selectedUserRole={role}
      selectUserRole={setRole}
      excludedUsersIds={excludedUsersIds}
      search={search}
      inviteUsers={sendInvites}
    />
  );
};

type ModalProps = InviteToSessionFolderProps & {isVisible: boolean; close: () => void};

/** Shares a folder with more people. Each opening begins anew. */
export const InviteToSessionFolderModalContainer = ({folderId, ...props}: ModalProps) => (
  <PeoplePage {...props} title="Add users">
    <InviteToSessionFolderContainer folderId={folderId} />
  </PeoplePage>
);
