/*
 * Provides deleting, renaming and leaving for the folder it is given. Each action sends its
 * request and then brings the store in line, either by removing the folder locally or by reloading
 * the folders. Deleting and leaving ask the user first; renaming starts at once, since the new
 * name was already entered. Failures do not reach the caller but end in a notification or an
 * alert, followed by a reload.
 */
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {APP_DEFAULT_ERROR_MESSAGE, UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {getNamePhrase} from '../getNamePhrase';
import {sessionsFoldersRequests} from '../requests/sessionsFoldersRequests';
import type {SessionsFolder} from '../state/sessionListRecords';
import {
  getSessionsFoldersRequest,
  removeSessionFolder,
  updateSessions,
} from '../state/sessionsActions';

const {deleteSessionsFolderRequest, leaveSessionsFolderRequest, renameSessionFoldeRequest} =
  sessionsFoldersRequests;

/**
 * Needed for the start of a sentence: a folder without a name gives "this", which becomes "This
 * folder". A quoted name begins with the quotation mark and so stays as it is.
 */
const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** What can be done with a folder from its menu. */
export const useFolderActions = ({id: folderId, name}: Pick<SessionsFolder, 'id' | 'name'>) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode, skipInOffline} = useOffline();
  const currentUserId = useAppSelector(currentUserIdSelector);
  const namePhrase = getNamePhrase(name);

  const tellFailure = () => {
    dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
    // It may be done, and only the answer was lost.
    dispatch(getSessionsFoldersRequest());
  };

  const removeFolder = () =>
    skipInOffline(async () => {
      // The question comes inside skipInOffline, so the connection is checked before the user is
      // asked. Without consent no request is sent.
      if (!(await askUser({message: `Are you sure you want to delete ${namePhrase} folder?`}))) {
        return;
      }
      try {
        await apiFetch(deleteSessionsFolderRequest({folderId}));
        // The answer settles which folder is gone, so it is taken out of the store directly and no
        // reload is needed.
        dispatch(removeSessionFolder({folderId}));
      } catch {
        tellFailure();
      }
    });

  const renameFolder = (newName: string) =>
    skipInOffline(async () => {
      try {
        await apiFetch(renameSessionFoldeRequest({folderId, name: newName}));
        dispatch(getSessionsFoldersRequest());
      } catch {
        tellFailure();
      }
    });

  // Takes the id as a parameter because onPressLeaveFolder has already made sure that there is
  // one.
  const leaveFolder = async (userId: number) => {
    try {
      await apiFetch(leaveSessionsFolderRequest({folderId, userId}));
      // Leaving a folder can also change which sessions the user sees, so they are updated along
      // with the folders.
      dispatch(updateSessions());
      dispatch(getSessionsFoldersRequest());
      showAlert('', `${capitalize(namePhrase)} folder has been successfully leaved.`);
    } catch (failure) {
      // Shows the message taken from the failure, unlike tellFailure with its fixed text. The
      // reload follows here as well, for the same reason as there.
      showAlert('', getServiceMessage(failure));
      dispatch(getSessionsFoldersRequest());
    }
  };

  const onPressLeaveFolder = () => {
    // Checked by hand instead of through skipInOffline, because a missing user id has to end in
    // the same message: the request cannot be built without it.
    if (isOfflineMode || !currentUserId) {
      dispatch(addNotification({text: UNAVAILABLE_ACTION_MESSAGE}));
      return;
    }
    showAlert(
      '',
      `Are you sure you want to leave ${namePhrase} folder?`,
      [
        {text: 'Ok', onPress: () => leaveFolder(currentUserId)},
        {text: 'Cancel', style: 'cancel'},
      ],
      {isDismissable: true},
    );
  };

  return {removeFolder, renameFolder, onPressLeaveFolder};
};
