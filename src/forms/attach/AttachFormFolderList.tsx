import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {FolderItem, FoldersHeader, type UseFoldersProps} from '@/folders';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {palette} from '@/ui/theme/palette';
import type {FormPrototypeFolder} from './prototypeMappers';

/** The way through the folders, above the forms. The folders are folded in until they are wanted. */
export const AttachFormFolderList = ({
  currentFolderList,
  currentFolder,
  prevFolder,
  openFolder,
  goBackInFolders,
  returnToMainFolder,
}: UseFoldersProps<FormPrototypeFolder>) => {
  const [isFoldersVisible, setIsFoldersVisible] = useState(false);
  return (
    <View style={styles.area}>
      {prevFolder && (
        <FoldersHeader
          currentFolder={currentFolder}
          prevFolder={prevFolder}
          goBackInFolders={goBackInFolders}
          returnToMainFolder={returnToMainFolder}
        />
      )}
      {currentFolderList.length > 0 && (
        <>
          <Touchable
            style={styles.title}
            accessibilityLabel="Folders"
            aria-expanded={isFoldersVisible}
            onPress={() => setIsFoldersVisible(!isFoldersVisible)}
          >
            <Icon name="folder" size={24} color={palette.inactive} />
            <Text heading={4} style={styles.titleText}>
              Folders
            </Text>
            <Icon
              name={isFoldersVisible ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
              size={26}
              color={palette.inactive}
              containerStyle={styles.arrow}
            />
          </Touchable>
          {isFoldersVisible &&
            currentFolderList.map(folder => (
              <FolderItem
                key={folder.id}
                folder={folder}
                openFolder={openFolder}
                isFolderShared={folder.isFolderShared}
              />
            ))}
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  area: {paddingHorizontal: 16},
  title: {minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12},
  titleText: {flex: 1},
  arrow: {width: 44},
});
