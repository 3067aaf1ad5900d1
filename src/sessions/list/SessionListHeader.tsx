import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {FolderListContainer} from '../folders/FolderListContainer';

type SessionListHeaderProps = {
  sessionsNavbarTitle: string;
  /** The switch between list and trash. */
  additionalHeader: ReactNode;
};

export const SessionListHeader = memo(
  ({sessionsNavbarTitle, additionalHeader}: SessionListHeaderProps) => (
    <View style={styles.header}>
      {additionalHeader}
      <FolderListContainer />
      <ListTitle iconName="devices" title={sessionsNavbarTitle} />
    </View>
  ),
);

const styles = StyleSheet.create({header: {paddingHorizontal: 16}});
