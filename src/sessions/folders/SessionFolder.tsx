/*
 * Draws one folder row by filling the shared FolderItem with the sharing mark and, if
 * isMenuAvailable allows it, a menu button. Pressing the button hands the whole folder to
 * onOpenFolderActionSheet, so one menu can serve many rows.
 */
import {StyleSheet} from 'react-native';
import {FolderItem} from '@/folders';
import MenuIcon from '@/ui/components/display/MenuIcon';
import type {SessionFolderContainerProps} from './SessionFolderContainer';

type SessionFolderProps = SessionFolderContainerProps & {isMenuAvailable: boolean};

export const SessionFolder = ({
  folder,
  openFolder,
  onOpenFolderActionSheet,
  isMenuAvailable,
}: SessionFolderProps) => (
  <FolderItem
    folder={folder}
    openFolder={openFolder}
    isFolderShared={folder.isFolderShared}
    actionSheet={
      isMenuAvailable && (
        <MenuIcon
          name="dots-vertical"
          onPress={() => onOpenFolderActionSheet(folder)}
          accessibilityLabel={`Menu of folder ${folder.name}`.trim()}
          containerStyle={styles.menu}
        />
      )
    }
  />
);

/**
 * The button has a touch area of 44 by 44, and the negative margin shifts it 10 units towards the
 * right edge.
 */
const styles = StyleSheet.create({menu: {width: 44, height: 44, marginRight: -10}});
