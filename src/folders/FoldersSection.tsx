import {type ReactNode, useDeferredValue, useMemo} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {TitleAddButton} from '@/ui/components/buttons';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {palette} from '@/ui/theme/palette';
import type {Folder} from './folder';

type FoldersSectionProps<Item extends Folder> = {
  folders: Item[];
  isOpen: boolean;
  toggle: () => void;
  /** Without it no folder can be made here. */
  createFolder?: () => void;
  /** One is being made: who sees nothing of it would ask for it again. */
  isCreating?: boolean;
  renderFolder: (folder: Item) => ReactNode;
};

/** More than any screen shows. */
const FIRST_ROWS = 30;

const FolderRows = <Item extends Folder>({
  folders,
  renderFolder,
}: Pick<FoldersSectionProps<Item>, 'folders' | 'renderFolder'>) => {
  // The press that opens them is answered with what the screen shows; the others follow.
  const isWhole = useDeferredValue(true, false);
  return useMemo(
    () => (isWhole ? folders : folders.slice(0, FIRST_ROWS)).map(renderFolder),
    [isWhole, folders, renderFolder],
  );
};

/** The folders above a list; they fold away. */
export const FoldersSection = <Item extends Folder>({
  folders,
  isOpen,
  toggle,
  createFolder,
  isCreating,
  renderFolder,
}: FoldersSectionProps<Item>) => (
  <>
    <View style={styles.titleLine}>
      {folders.length > 0 ? (
        <Touchable style={styles.toggle} onPress={toggle} aria-expanded={isOpen}>
          <ListTitle iconName="folder" title="Folders">
            <Icon
              name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
              size={24}
              color={palette.inactive}
            />
          </ListTitle>
        </Touchable>
      ) : (
        <ListTitle iconName="folder" title="Folders" />
      )}
      {isCreating ? (
        <ActivityIndicator accessibilityLabel="Creating the folder" style={styles.creating} />
      ) : (
        createFolder && <TitleAddButton onPress={createFolder} accessibilityLabel="Create folder" />
      )}
    </View>
    {/* Each level begins anew. */}
    {isOpen && (
      <FolderRows key={folders[0]?.parentId} folders={folders} renderFolder={renderFolder} />
    )}
  </>
);

const styles = StyleSheet.create({
  titleLine: {flexDirection: 'row', alignItems: 'center'},
  toggle: {flex: 1},
  // Stands where the plus does.
  creating: {width: 44, height: 44, marginLeft: 'auto', marginRight: -10},
});
