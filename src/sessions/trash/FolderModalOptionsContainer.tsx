import type {SessionsFolder} from '../state/sessionListRecords';
import {FolderModalOptions} from './FolderModalOptions';
import {useFolderModalOptions} from './useFolderModalOptions';

type FolderModalOptionsContainerProps = {
  selectedFolder?: SessionsFolder;
  isFolderActionSheetVisible: boolean;
  onCloseFolderActionSheet: () => void;
  removeFolder: (folderId: number) => void;
};

export const FolderModalOptionsContainer = ({
  removeFolder,
  ...sheet
}: FolderModalOptionsContainerProps) => {
  const {restoreFolder, deleteFolderPermanently} = useFolderModalOptions(
    sheet.selectedFolder,
    removeFolder,
  );
  return (
    <FolderModalOptions
      {...sheet}
      deleteFolder={deleteFolderPermanently}
      restoreFolder={() => restoreFolder()}
    />
  );
};
