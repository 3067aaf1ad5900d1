/*
 * Stacks the given header, the folders and the media title, which carries an add button when a
 * function for adding is passed.
 */
import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {TitleAddButton} from '@/ui/components/buttons';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {PageFolderListContainer} from '../folders/PageFolderListContainer';

/**
 * memo compares both by reference: an additionalHeader element built anew at each render of the
 * parent makes this header render again.
 */
type PageListHeaderProps = {additionalHeader: ReactNode; openAddMediaSheet?: () => void};

export const PageListHeader = memo(({additionalHeader, openAddMediaSheet}: PageListHeaderProps) => (
  <View style={styles.header}>
    {additionalHeader}
    <PageFolderListContainer />
    <ListTitle iconName="photo" title="Media">
      {openAddMediaSheet && (
        <TitleAddButton onPress={openAddMediaSheet} accessibilityLabel="Add media" />
      )}
    </ListTitle>
  </View>
));

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingTop: 10},
});
