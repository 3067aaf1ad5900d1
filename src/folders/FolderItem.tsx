import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import type {Folder} from './folder';

type FolderItemProps<Item extends Folder> = {
  folder: Item;
  /** Nothing can be done with the folder, but it can still be entered. */
  disabled?: boolean;
  openFolder?: (folder: Item) => void;
  isFolderShared?: boolean;
  /** What can be done with the folder, at the row's end. */
  actionSheet?: ReactNode;
};

export const FolderItem = <Item extends Folder>({
  folder,
  disabled = false,
  openFolder,
  isFolderShared = false,
  actionSheet,
}: FolderItemProps<Item>) => {
  const name = (
    <>
      <Icon
        type="material-community"
        name={isFolderShared ? 'folder-account-outline' : 'folder-outline'}
        size={26}
        color={palette.inactive}
      />
      <Text numberOfLines={2} style={styles.name}>
        {folder.name}
      </Text>
    </>
  );
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      {openFolder ? (
        <Touchable
          style={styles.folder}
          onPress={() => openFolder(folder)}
          accessibilityLabel={`Folder ${folder.name}`.trim()}
        >
          {name}
        </Touchable>
      ) : (
        <View style={styles.folder}>{name}</View>
      )}
      {disabled ? (
        <Icon
          type="material-community"
          name="cancel"
          size={22}
          color={palette.inactive}
          containerStyle={styles.end}
        />
      ) : (
        actionSheet
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  disabled: {opacity: 0.5},
  folder: {
    flex: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
  },
  name: {flex: 1, fontSize: 16},
  end: {width: 44},
});
