/*
 * Draws the folder area from props alone. When currentFolder.id is null it shows the section with
 * the folder rows, otherwise the header that leads back. The menu element and the dialog for a new
 * folder's name stand outside that choice, so they stay mounted when the user enters or leaves a
 * folder.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {FoldersHeader, FoldersSection, SetNameAlert, type UseFoldersProps} from '@/folders';
import type {SessionsFolder} from '../state/sessionListRecords';
import {SessionFolderContainer, type SessionFolderContainerProps} from './SessionFolderContainer';

type CreateFolderProps = {
  isCreateFolderPermissionGranted: boolean;
  isCreateFolderVisible: boolean;
  isCreatingFolder: boolean;
  openCreateFolderAlert: () => void;
  closeCreateFolderAlert: () => void;
  createSessionFolder: (name: string) => void;
};

/**
 * A caller may pass isCreateFolderPermissionGranted as false and leave out the other create props,
 * so code here has to test that flag before it reads them. openFolder is dropped from
 * UseFoldersProps so that the optional one of SessionFolderContainerProps applies.
 */
export type FoldersListProps = Omit<UseFoldersProps<SessionsFolder>, 'openFolder'> &
  Omit<SessionFolderContainerProps, 'folder'> &
  (CreateFolderProps | {isCreateFolderPermissionGranted: false}) & {
    isFoldersVisible: boolean;
    toggleFolders: () => void;
    /** The menu of the folders. */
    actionSheet: ReactNode;
  };

/**
 * Without the right to create, createFolder is undefined and isCreating is false, whatever the
 * other props hold.
 */
const TopLevel = (props: FoldersListProps) => (
  <FoldersSection
    folders={props.currentFolderList}
    isOpen={props.isFoldersVisible}
    toggle={props.toggleFolders}
    createFolder={props.isCreateFolderPermissionGranted ? props.openCreateFolderAlert : undefined}
    isCreating={props.isCreateFolderPermissionGranted && props.isCreatingFolder}
    renderFolder={folder => (
      <SessionFolderContainer
        key={folder.id}
        folder={folder}
        openFolder={props.openFolder}
        onOpenFolderActionSheet={props.onOpenFolderActionSheet}
      />
    )}
  />
);

/** The folders above a list of sessions; inside a folder the way back instead. */
export const FoldersList = (props: FoldersListProps) => (
  <View>
    {props.currentFolder.id === null ? <TopLevel {...props} /> : <FoldersHeader {...props} />}
    {props.actionSheet}
    {props.isCreateFolderPermissionGranted && (
      <SetNameAlert
        title="Create new folder"
        isVisible={props.isCreateFolderVisible}
        onSubmitFolderName={props.createSessionFolder}
        onClose={props.closeCreateFolderAlert}
      />
    )}
  </View>
);
