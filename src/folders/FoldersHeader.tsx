import {StyleSheet, View} from 'react-native';
import {generateTruncatedString} from '@/core/helpers/texts';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {type Folder, type MainFolder, mainFolder} from './folder';

type FoldersHeaderProps = {
  currentFolder: Folder | MainFolder;
  prevFolder?: Folder | MainFolder;
  goBackInFolders: () => void;
  returnToMainFolder: () => void;
};

const Chevron = () => (
  <Icon type="material-community" name="chevron-right" size={20} color={palette.inactive} />
);

/** Tells where the user is, and leads one level up or to the top. */
export const FoldersHeader = ({
  currentFolder,
  prevFolder,
  goBackInFolders,
  returnToMainFolder,
}: FoldersHeaderProps) => {
  const {primary} = useTheme().colors;
  const hasMoreAbove = ![prevFolder?.id, currentFolder.id].includes(mainFolder.id);
  return (
    <View style={styles.path}>
      <Icon
        type="material-community"
        name="view-grid"
        size={26}
        color={toInk(primary)}
        containerStyle={styles.top}
        onPress={returnToMainFolder}
        accessibilityLabel="All folders"
      />
      {hasMoreAbove && (
        <>
          <Text>...</Text>
          <Chevron />
        </>
      )}
      {prevFolder?.name && (
        <>
          <Touchable
            style={styles.previous}
            onPress={goBackInFolders}
            accessibilityLabel={`Back to ${prevFolder.name}`}
          >
            <Text style={styles.name}>{generateTruncatedString(prevFolder.name, 4)}</Text>
          </Touchable>
          <Chevron />
        </>
      )}
      <Text numberOfLines={1} style={[styles.name, styles.current]}>
        {generateTruncatedString(currentFolder.name, 12)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  path: {minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 2},
  top: {width: 44, height: 44, marginLeft: -9},
  previous: {minWidth: 44, minHeight: 44, justifyContent: 'center'},
  name: {fontSize: 16},
  current: {flexShrink: 1, fontWeight: 'bold'},
});
