import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {TitleAddButton} from '@/ui/components/buttons';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {FolderListContainer} from '../folders/FolderListContainer';

type SessionListHeaderProps = {
  sessionsNavbarTitle: string;
  /** The switch between list and trash. */
  additionalHeader: ReactNode;
  /** Missing where the user may not create any. */
  createSession?: () => void;
};

export const SessionListHeader = memo(
  ({sessionsNavbarTitle, additionalHeader, createSession}: SessionListHeaderProps) => (
    <View style={styles.header}>
      {additionalHeader}
      <FolderListContainer />
      <ListTitle iconName="devices" title={sessionsNavbarTitle}>
        {createSession && (
          <TitleAddButton onPress={createSession} accessibilityLabel="New session" />
        )}
      </ListTitle>
    </View>
  ),
);

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16},
});
