import {FlatList, StyleSheet, useWindowDimensions, View} from 'react-native';
import {OutlineButton, RaisedButton} from '@/ui/components/buttons';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Modal} from '@/ui/components/sheets';
import {SheetPanel} from '@/ui/components/sheets/SheetPanel';
import {palette} from '@/ui/theme/palette';
import {FolderItem} from './FolderItem';
import {FoldersHeader} from './FoldersHeader';
import type {Folder} from './folder';
import type {UseFoldersProps} from './useFolders';

type MoveToAlertComponentProps<Item extends Folder> = UseFoldersProps<Item> & {
  isVisible: boolean;
  /** The item lies here already. */
  isSubmitDisabled: boolean;
  onSubmit: () => void;
  onClose: () => void;
  onHidden: () => void;
};

export const MoveToAlertComponent = <Item extends Folder>({
  isVisible,
  isSubmitDisabled,
  onSubmit,
  onClose,
  onHidden,
  currentFolderList,
  openFolder,
  ...place
}: MoveToAlertComponentProps<Item>) => {
  const {height} = useWindowDimensions();
  return (
    <Modal
      aria-label="Move to a folder"
      isVisible={isVisible}
      placement="bottom"
      onBackButtonPress={onClose}
      onBackdropPress={onClose}
      onModalHide={onHidden}
    >
      {/* Of one height in every folder: the buttons stay under the thumb. */}
      <SheetPanel maxWidth={450} style={{height: height * 0.6}}>
        <View style={styles.header}>
          <FoldersHeader {...place} />
        </View>
        <FlatList
          // Each folder's list starts at its top.
          key={place.currentFolder.id}
          data={currentFolderList}
          keyExtractor={({id}) => String(id)}
          renderItem={({item}) => (
            <FolderItem
              folder={item}
              isFolderShared={item.isFolderShared}
              openFolder={openFolder}
            />
          )}
          ListEmptyComponent={<EmptyListText text="There are no folders" />}
          style={styles.list}
          contentContainerStyle={styles.rows}
        />
        <View style={styles.buttons}>
          <OutlineButton title="Cancel" onPress={onClose} containerStyle={styles.button} />
          <RaisedButton
            title="Submit"
            onPress={onSubmit}
            disabled={isSubmitDisabled}
            containerStyle={styles.button}
          />
        </View>
      </SheetPanel>
    </Modal>
  );
};

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingTop: 8},
  list: {
    flex: 1,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: palette.line,
  },
  rows: {paddingHorizontal: 16, paddingVertical: 4},
  buttons: {flexDirection: 'row', gap: 12, padding: 16},
  button: {flex: 1},
});
