/*
 * Shows the current folder's name as a row that opens a folder picker. The folder comes from the
 * parent and the choice goes back through openFolder, so the only state kept here is whether the
 * picker is open; the folders to choose from are read from the store.
 */
import {StyleSheet} from 'react-native';
import type {ContentFolder, MainMediaFolder} from '@/core/records/mediaFolder';
import {sortedContentFoldersSelector} from '@/core/selectors/sessionSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {MoveToAlert} from '@/folders';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {useToggle} from '@/ui/hooks/useToggle';
import {palette} from '@/ui/theme/palette';

type MediaFoldersControlProps = {
  folder: ContentFolder | MainMediaFolder;
  openFolder: (folder: ContentFolder | MainMediaFolder) => void;
};

/** The folder whose pages are offered; a press chooses another one. */
export const MediaFoldersControlContainer = ({folder, openFolder}: MediaFoldersControlProps) => {
  // The cast is for the compiler alone: nothing is checked or converted at run time.
  const folders = useAppSelector(sortedContentFoldersSelector) as ContentFolder[];
  const [isPickerOpen, openPicker, closePicker] = useToggle();
  return (
    <>
      <Touchable
        style={styles.row}
        accessibilityLabel={`Folder ${folder.name}`}
        onPress={() => openPicker()}
      >
        <Icon type="material-community" name="view-grid" size={20} color={palette.inactive} />
        <Text numberOfLines={1} style={styles.name}>
          {folder.name}
        </Text>
        <Icon type="material-community" name="chevron-down" size={24} color={palette.inactive} />
      </Touchable>
      <MoveToAlert
        isVisible={isPickerOpen}
        currentFolderId={folder.id}
        folderList={folders}
        onSubmitFolder={openFolder}
        onClose={closePicker}
      />
    </>
  );
};

/**
 * The name takes the room between the two icons, so a long one is cut to a single line and the
 * chevron stays at the right edge.
 */
const styles = StyleSheet.create({
  row: {minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16},
  name: {flex: 1, fontSize: 16, color: palette.strongText},
});
