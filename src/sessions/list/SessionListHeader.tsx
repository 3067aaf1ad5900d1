import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Icon from '@/ui/components/display/Icon';
import {ListTitle} from '@/ui/components/layout/ListTitle';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {FolderListContainer} from '../folders/FolderListContainer';

type SessionListHeaderProps = {
  sessionsNavbarTitle: string;
  /** The switch between list and trash. */
  additionalHeader: ReactNode;
  /** Missing where the user may not create any. */
  createSession?: () => void;
};

export const SessionListHeader = memo(
  ({sessionsNavbarTitle, additionalHeader, createSession}: SessionListHeaderProps) => {
    const {primary} = useTheme().colors;
    return (
      <View style={styles.header}>
        {additionalHeader}
        <FolderListContainer />
        <ListTitle iconName="devices" title={sessionsNavbarTitle}>
          {createSession && (
            <Icon
              type="material-community"
              name="plus"
              size={28}
              color={toInk(primary)}
              onPress={createSession}
              containerStyle={styles.create}
              accessibilityLabel="New session"
            />
          )}
        </ListTitle>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16},
  create: {width: 44, height: 44, marginLeft: 'auto', marginRight: -10},
});
