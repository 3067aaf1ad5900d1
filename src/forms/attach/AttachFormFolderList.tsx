import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FolderItem, FoldersHeader, FoldersSection, type UseFoldersProps} from '@/folders';
import type {FormPrototypeFolder} from './prototypeMappers';

/** The way through the folders, above the forms. The folders are folded in until they are wanted. */
export const AttachFormFolderList = (folders: UseFoldersProps<FormPrototypeFolder>) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.area}>
      {folders.prevFolder && <FoldersHeader {...folders} />}
      {folders.currentFolderList.length > 0 && (
        <FoldersSection
          folders={folders.currentFolderList}
          isOpen={isOpen}
          toggle={() => setIsOpen(!isOpen)}
          renderFolder={folder => (
            <FolderItem
              key={folder.id}
              folder={folder}
              openFolder={folders.openFolder}
              isFolderShared={folder.isFolderShared}
            />
          )}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({area: {paddingHorizontal: 16}});
