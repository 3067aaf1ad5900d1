import {useMemo} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import {FolderPermission} from '@/core/permissions/permissionCodes';
import type {Folder, MainFolder} from './folder';
import {MoveToAlertComponent} from './MoveToAlertComponent';
import {useFolders} from './useFolders';

type MoveToAlertProps<Item extends Folder> = {
  isVisible: boolean;
  /** Where the item lies now; null at the top. */
  currentFolderId: number | null;
  /** All folders, of all levels. */
  folderList: Item[];
  /** Called with the main folder for the top level. */
  onSubmitFolder: (folder: Item | MainFolder) => void;
  onClose: () => void;
};

const mayReceive = ({userFolderPermissionsLevel: rights}: Folder) =>
  !rights || userFolderPermissionSelector(rights, FolderPermission.MoveContent);

/** Asks for the folder into which something shall go. */
export const MoveToAlertContainer = <Item extends Folder>({
  isVisible,
  currentFolderId,
  folderList,
  onSubmitFolder,
  onClose,
}: MoveToAlertProps<Item>) => {
  const folders = useFolders(folderList);
  const {currentFolder, currentFolderList, returnToMainFolder} = folders;
  const offeredFolders = useMemo(() => currentFolderList.filter(mayReceive), [currentFolderList]);
  return (
    <MoveToAlertComponent
      {...folders}
      currentFolderList={offeredFolders}
      isVisible={isVisible}
      isSubmitDisabled={currentFolder.id === currentFolderId}
      onSubmit={() => {
        onSubmitFolder(currentFolder);
        onClose();
      }}
      onClose={onClose}
      // Not before: the folders would change under the closing picker.
      onHidden={returnToMainFolder}
    />
  );
};
