/*
 * Shows the folders of the trash at the current level as a section that can be folded, with a way
 * back above it once a folder is open. Moving between levels is left to the folders object from
 * the caller; only the folding is kept here.
 */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import type {ContentFolder} from '@/core/records/mediaFolder';
import {FolderItem, FoldersHeader, FoldersSection, type UseFoldersProps} from '@/folders';
import MenuIcon from '@/ui/components/display/MenuIcon';

type TrashBinFolderListProps = {
  folders: UseFoldersProps<ContentFolder>;
  /**
   * Asked with the userId of each folder. A refusal disables the folder item, which still gets
   * openFolder.
   */
  mayChange: (ownerId: number) => boolean;
  openActionSheet: (folder: ContentFolder) => void;
};

/** The deleted folders above the deleted pages. Everybody may look into them. */
export const TrashBinFolderList = ({
  folders,
  mayChange,
  openActionSheet,
}: TrashBinFolderListProps) => {
  // Kept here and not in the section, which disappears at a level without folders. So the choice
  // survives going into such a folder and back.
  const [isOpen, setIsOpen] = useState(false);
  // The id null means the main folder, where there is nothing to go back to. Without folders the
  // section is left out entirely, so no empty heading shows.
  return (
    <>
      {folders.currentFolder.id !== null && <FoldersHeader {...folders} />}
      {folders.currentFolderList.length > 0 && (
        <FoldersSection
          folders={folders.currentFolderList}
          isOpen={isOpen}
          toggle={() => setIsOpen(!isOpen)}
          renderFolder={folder => (
            <FolderItem
              key={folder.id}
              folder={folder}
              disabled={!mayChange(folder.userId)}
              openFolder={folders.openFolder}
              actionSheet={
                <MenuIcon
                  name="dots-vertical"
                  onPress={() => openActionSheet(folder)}
                  accessibilityLabel={`Menu of folder ${folder.name}`}
                  containerStyle={styles.menu}
                />
              }
            />
          )}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({menu: {width: 44, height: 44, marginRight: -10}});
