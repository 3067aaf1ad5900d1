import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {PageFolderListContainer} from '../folders/PageFolderListContainer';

type PageListHeaderProps = {additionalHeader: ReactNode; openAddMediaSheet?: () => void};

export const PageListHeader = memo(({additionalHeader, openAddMediaSheet}: PageListHeaderProps) => {
  const {primary} = useTheme().colors;
  return (
    <View style={styles.header}>
      {additionalHeader}
      <PageFolderListContainer />
      <View style={styles.titleLine}>
        <ListTitle iconName="photo" title="Media" />
        {openAddMediaSheet && (
          <Icon
            type="material-community"
            name="plus"
            size={28}
            color={toInk(primary)}
            containerStyle={styles.add}
            onPress={openAddMediaSheet}
            accessibilityLabel="Add media"
          />
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingTop: 10},
  titleLine: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  add: {width: 44, height: 44, marginRight: -10},
});
