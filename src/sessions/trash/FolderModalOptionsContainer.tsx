import type {SessionsFolder} from '../state/sessionListRecords';
import {FolderModalOptions} from './FolderModalOptions';
import {useFolderModalOptions} from './useFolderModalOptions';

type FolderModalOptionsContainerProps = {
  selectedFolder?: SessionsFolder;
  isFolderActionSheetVisible: boolean;
  onCloseFolderActionSheet: () => void;
  removeFolder: (folderId: number) => void;
  reloadFolders: () => void;
};

export const FolderModalOptionsContainer = ({
  removeFolder,
  reloadFolders,
  ...sheet
}: FolderModalOptionsContainerProps) => {
  const {restoreFolder, deleteFolderPermanently} = useFolderModalOptions(
    sheet.selectedFolder,
    removeFolder,
    reloadFolders,
  );
  return (
    <FolderModalOptions
      {...sheet}
      deleteFolder={deleteFolderPermanently}
      restoreFolder={() => restoreFolder()}
    />
  );
};
