import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {FoldersHeader, SetNameAlert, type UseFoldersProps} from '@/folders';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {ListTitle} from '../ListTitle';
import type {SessionsFolder} from '../sessionListRecords';
import {SessionFolderContainer, type SessionFolderContainerProps} from './SessionFolderContainer';

type CreateFolderProps = {
  isCreateFolderPermissionGranted: boolean;
  isCreateFolderVisible: boolean;
  openCreateFolderAlert: () => void;
  closeCreateFolderAlert: () => void;
  createSessionFolder: (name: string) => void;
};

export type FoldersListProps = Omit<UseFoldersProps<SessionsFolder>, 'openFolder'> &
  Omit<SessionFolderContainerProps, 'folder'> &
  (CreateFolderProps | {isCreateFolderPermissionGranted: false}) & {
    isFoldersVisible: boolean;
    toggleFolders: () => void;
    /** The menu of the folders. */
    actionSheet: ReactNode;
  };

const TopLevel = (props: FoldersListProps) => {
  const {primary} = useTheme().colors;
  const {currentFolderList, isFoldersVisible, toggleFolders} = props;
  const hasFolders = currentFolderList.length > 0;
  return (
    <>
      <View style={styles.titleLine}>
        {hasFolders ? (
          <Touchable style={styles.toggle} onPress={toggleFolders} aria-expanded={isFoldersVisible}>
            <ListTitle iconName="folder" title="Folders">
              <Icon
                name={isFoldersVisible ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
                size={24}
                color={palette.inactive}
              />
            </ListTitle>
          </Touchable>
        ) : (
          <ListTitle iconName="folder" title="Folders" />
        )}
        {props.isCreateFolderPermissionGranted && (
          <Icon
            type="material-community"
            name="plus"
            size={28}
            color={toInk(primary)}
            containerStyle={styles.create}
            onPress={props.openCreateFolderAlert}
            accessibilityLabel="Create folder"
          />
        )}
      </View>
      {isFoldersVisible &&
        currentFolderList.map(folder => (
          <SessionFolderContainer
            key={folder.id}
            folder={folder}
            openFolder={props.openFolder}
            onOpenFolderActionSheet={props.onOpenFolderActionSheet}
          />
        ))}
    </>
  );
};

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

const styles = StyleSheet.create({
  titleLine: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  toggle: {flex: 1},
  create: {width: 44, height: 44, marginRight: -10},
});
