/*
 * Loads the people of a folder and lets the user change their roles or remove them. A tap in
 * FolderUsersList selects a person, which opens EditUserActionSheet, and its choices end in
 * editUserRole or removeUser. Both wait for the service before they touch the local list, so the
 * list shows what was accepted. Loading is repeated by raising a counter that the effect depends
 * on.
 */
import {useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import type {SessionsFolderUserRole} from '@/core/permissions/roles';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import {useToggle} from '@/ui/hooks/useToggle';
import {sessionsFoldersRequests} from '../../requests/sessionsFoldersRequests';
import {getSessionsFoldersRequest} from '../../state/sessionsActions';
import {EditUserActionSheet} from './EditUserActionSheet';
import {FolderUsersList} from './FolderUsersList';
import {getFolderRoles, type SessionsFolderUser} from './folderRoles';
import {PeoplePage} from './PeoplePage';

type EditUsersProps = {folderId: number; close: () => void};

const EditUsersContainer = ({folderId, close}: EditUsersProps) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const currentUserId = useAppSelector(currentUserIdSelector);
  const userRoles = getFolderRoles(useAppSelector(tenantSettingsSelector));
  // Undefined until the first answer and an empty array if there is nobody to show;
  // FolderUsersList tells the two apart.
  const [users, setUsers] = useState<SessionsFolderUser[]>();
  const [attempt, setAttempt] = useState(1);
  // Retry is offered while this equals attempt. At the start 0 differs from 1; a failed first load
  // sets it to 1 and the button appears; a press raises attempt to 2, which hides the button and
  // runs the effect again.
  const [failedAttempt, setFailedAttempt] = useState(0);
  const [isSheetVisible, selectUser, closeSheet, selectedUser] = useToggle<SessionsFolderUser>();
  // Read through a ref so that the effect need not depend on close. Otherwise a parent that passes
  // a new function in each render would cause a reload each time.
  const latestClose = useLatest(close);

  useEffect(() => {
    // Belongs to one run of the effect. After the cleanup, an answer that comes late neither
    // replaces the users nor closes the page.
    let isShown = true;
    apiFetch(sessionsFoldersRequests.getUsersSessionsFolderRequest({folderId})).then(
      ({data}) => {
        // An answer that is not an array counts as an empty list.
        const folderUsers: SessionsFolderUser[] = Array.isArray(data) ? data : [];
        if (isShown) {
          // The current user is left out, so nobody can change their own role or remove themselves
          // from this page.
          setUsers(folderUsers.filter(({Id}) => Id !== currentUserId));
        }
        // Nobody else is there.
        if (isShown && folderUsers.length === 1) {
          // The length is taken before the filter, so 1 stands for a single person in the whole
          // folder. An empty answer has length 0 and leaves the page open with its text for an
          // empty list.
          latestClose.current();
        }
      },
      failure => {
        dispatch(addNotification({text: getServiceMessage(failure)}));
        setFailedAttempt(attempt);
      },
    );
    return () => {
      isShown = false;
    };
  }, [apiFetch, dispatch, folderId, currentUserId, latestClose, attempt]);

  const editUserRole = async (user: SessionsFolderUser, role: SessionsFolderUserRole) => {
    // A copy, because the original object is still held in the state; the request sends the whole
    // user with the new role.
    const changed = {...user, Role: role};
    try {
      await apiFetch(
        sessionsFoldersRequests.editSessionFolderUserRequest({folderId, user: changed}),
      );
      // The updater form works on the list as it is after the wait, so a change made meanwhile is
      // not lost.
      setUsers(held => held?.map(one => (one.Id === user.Id ? changed : one)));
      showAlert('', 'User role has been successfully changed.');
    } catch (failure) {
      showAlert('', getServiceMessage(failure));
    }
  };

  const removeUser = async (userId: number) => {
    try {
      // The same request that useFolderActions sends for leaving a folder, here with the id of
      // another person.
      await apiFetch(sessionsFoldersRequests.leaveSessionsFolderRequest({folderId, userId}));
      setUsers(held => held?.filter(({Id}) => Id !== userId));
      // The folders in the store are loaded separately from the people held here, so they need a
      // reload of their own.
      dispatch(getSessionsFoldersRequest());
      showAlert('', 'User has been successfully removed.');
    } catch (failure) {
      showAlert('', getServiceMessage(failure));
    }
  };

  return (
    <>
      <FolderUsersList
        users={users}
        selectUser={selectUser}
        onRetry={failedAttempt === attempt ? () => setAttempt(attempt + 1) : undefined}
      />
      {selectedUser && (
        <EditUserActionSheet
          user={selectedUser}
          userRoles={userRoles}
          isVisible={isSheetVisible}
          close={closeSheet}
          editUserRole={role => editUserRole(selectedUser, role)}
          onPressRemoveUser={() =>
            showAlert(
              '',
              'Are you sure you want to remove this user?',
              [
                {text: 'Ok', onPress: () => removeUser(selectedUser.Id)},
                {text: 'Cancel', style: 'cancel'},
              ],
              {isDismissable: true},
            )
          }
        />
      )}
    </>
  );
};

/** The people of a shared folder and their roles there. */
export const EditUsersModalContainer = ({
  isVisible,
  ...props
}: EditUsersProps & {isVisible: boolean}) => (
  <PeoplePage isVisible={isVisible} close={props.close} title="Edit users">
    <EditUsersContainer {...props} />
  </PeoplePage>
);
