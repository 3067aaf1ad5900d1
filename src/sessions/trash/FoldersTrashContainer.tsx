import {memo} from 'react';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useFolders} from '@/folders';
import {useToggle} from '@/ui/hooks/useToggle';
import {FoldersList} from '../folders/FoldersList';
import type {SessionsFolder} from '../state/sessionListRecords';
import {setIsSessionFoldersOpen} from '../state/sessionsActions';
import {isSessionFoldersOpenSelector} from '../state/sessionsSelectors';
import {FolderModalOptionsContainer} from './FolderModalOptionsContainer';

type FoldersTrashContainerProps = {
  folders: SessionsFolder[];
  removeFolder: (folderId: number) => void;
  reloadFolders: () => void;
};

/** The deleted folders above the deleted sessions. They can't be entered. */
export const FoldersTrashContainer = memo(
  ({folders, removeFolder, reloadFolders}: FoldersTrashContainerProps) => {
    const dispatch = useAppDispatch();
    const isFoldersVisible = useAppSelector(isSessionFoldersOpenSelector);
    const [isSheetVisible, openSheet, closeSheet, selectedFolder] = useToggle<SessionsFolder>();
    const {openFolder: _, ...folderProps} = useFolders(folders);

    return (
      <FoldersList
        {...folderProps}
        currentFolderList={folders}
        isCreateFolderPermissionGranted={false}
        isFoldersVisible={isFoldersVisible}
        toggleFolders={() => dispatch(setIsSessionFoldersOpen({isOpen: !isFoldersVisible}))}
        onOpenFolderActionSheet={openSheet}
        actionSheet={
          <FolderModalOptionsContainer
            selectedFolder={selectedFolder}
            isFolderActionSheetVisible={isSheetVisible}
            onCloseFolderActionSheet={closeSheet}
            removeFolder={removeFolder}
            reloadFolders={reloadFolders}
          />
        }
      />
    );
  },
);
