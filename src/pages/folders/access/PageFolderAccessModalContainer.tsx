/*
 * Runs the access dialog of one folder: it loads the rights, keeps the user's unsaved choice
 * beside them and sends the changes. useFolderAccess delivers the loaded state, and ownChoice
 * overrides it from the first press until the dialog closes or turns to another folder. Saving
 * goes through useSaveAccess, while isSent remembers across renders that the folders must be
 * reloaded on closing.
 */
import {useEffect, useMemo, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {useAppDispatch} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {pageRequests} from '../../pageRequests';
import {
  ACCESS_SETTINGS_CHANGE_FAILED_MESSAGE,
  ACCESS_SETTINGS_CHANGE_SUCCESS_MESSAGE,
} from '../../pagesMessages';
import {useReloadFolders} from '../useReloadFolders';
import {
  type AccessChoice,
  AccessType,
  type FolderAccess,
  getNewPermissions,
  isAccessChanged,
  type PageFolderUser,
} from './folderAccess';
import {PageFolderAccessModalComponent} from './PageFolderAccessModalComponent';
import {useFolderAccess} from './useFolderAccess';

type PageFolderAccessModalContainerProps = {
  isVisible: boolean;
  isPrivate: boolean;
  folderId: number;
  onClose: () => void;
};

/**
 * Without loaded rights this gives Public and an empty set, merely as a placeholder: the component
 * then gets no access type, and Save stays disabled.
 */
const toChoice = (access?: FolderAccess): AccessChoice => ({
  accessType: access?.accessType ?? AccessType.Public,
  userIds: new Set(access?.userIdsWithAccess),
});

/**
 * An empty text matches everybody, as each name includes it. A missing email just doesn't match.
 */
const findUsers = (users: PageFolderUser[], text: string) => {
  const wanted = text.toLowerCase();
  return users.filter(({name, email}) =>
    [name, email].some(value => value?.toLowerCase().includes(wanted)),
  );
};

/** Sends what has changed: the folder's privacy first, then who may open it. */
const useSaveAccess = (folderId: number) => {
  const apiFetch = useApiFetch();
  return async (loaded: FolderAccess, choice: AccessChoice) => {
    const {accessType} = choice;
    // Going from OnlyOwner to MultimpleUsers with user 3 sends isPrivate true, then the list in
    // which 3 gains the right. Going to Public sends isPrivate false and no list. If the first
    // request fails, the second isn't sent.
    if (accessType !== loaded.accessType) {
      const isPrivate = accessType !== AccessType.Public;
      await apiFetch(pageRequests.setPageFolderPrivacyRequest({folderId, isPrivate}));
    }
    if (accessType !== AccessType.Public) {
      const usersList = getNewPermissions(loaded, choice);
      await apiFetch(pageRequests.setPageFolderPermissionsRequest({folderId, usersList}));
    }
  };
};

export const PageFolderAccessModalContainer = ({
  isVisible,
  isPrivate,
  folderId,
  onClose,
}: PageFolderAccessModalContainerProps) => {
  const dispatch = useAppDispatch();
  const reloadFolders = useReloadFolders();
  const {access, isLoading} = useFolderAccess(folderId, isPrivate, isVisible);
  const [ownChoice, setOwnChoice] = useState<AccessChoice>();
  const choice = useMemo(() => ownChoice ?? toChoice(access), [ownChoice, access]);
  const [searchText, changeSearchText] = useState('');
  const [isSaving, setIsSaving] = useState(false);
  const save = useSaveAccess(folderId);
  /** The service may have taken some of it, also when it refused the rest. */
  const isSent = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: with each of these the rights load anew
  useEffect(() => setOwnChoice(undefined), [folderId, isPrivate, isVisible]);

  const toggleSelectedUser = (userId: number) => {
    // Works on a copy, since the set belongs to the memoized choice. delete answers false for an
    // absent id: from {2}, a press on 3 gives {2, 3}, and a press on 2 gives an empty set.
    const userIds = new Set(choice.userIds);
    if (!userIds.delete(userId)) {
      userIds.add(userId);
    }
    setOwnChoice({...choice, userIds});
  };

  const close = () => {
    if (isSent.current) {
      reloadFolders();
    }
    isSent.current = false;
    changeSearchText('');
    onClose();
  };

  const onPressSave = async () => {
    if (!access) {
      return;
    }
    setIsSaving(true);
    // Raised before the request, so that closing in the middle of it also reloads. close lowers it
    // again, which is how the code after the await learns that the dialog has gone.
    isSent.current = true;
    try {
      await save(access, choice);
      dispatch(addNotification({text: ACCESS_SETTINGS_CHANGE_SUCCESS_MESSAGE}));
      if (isSent.current) {
        close();
      } else {
        // Closed meanwhile, and perhaps open for another folder.
        reloadFolders();
      }
    } catch (failure) {
      // Nothing closes here, so the choice is kept for another try, and isSent, if still raised,
      // makes the later close reload.
      showAlert('', getServiceMessage(failure, ACCESS_SETTINGS_CHANGE_FAILED_MESSAGE));
    }
    setIsSaving(false);
  };

  return (
    <PageFolderAccessModalComponent
      isVisible={isVisible}
      isLoading={isLoading}
      isSaveButtonDisabled={isSaving || !access || !isAccessChanged(access, choice)}
      searchText={searchText}
      changeSearchText={changeSearchText}
      selectedAccessType={access && choice.accessType}
      selectAccessType={accessType => setOwnChoice({...choice, accessType})}
      usersList={useMemo(() => findUsers(access?.users ?? [], searchText), [access, searchText])}
      selectedUserIds={choice.userIds}
      toggleSelectedUser={toggleSelectedUser}
      onPressSave={onPressSave}
      onClose={close}
    />
  );
};
