/*
 * Lists the people of a folder with avatar, name and a menu button that reports the pressed person
 * through selectUser. As long as there is no row to show, the place of the list is taken by an
 * error with retry, a text for an empty list or a spinner. Which one it is follows from users and
 * onRetry alone.
 */
import {FlatList, StyleSheet} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon from '@/ui/components/display/Icon';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {Spinner} from '@/ui/components/layout/Spinner';
import {BaseListItem} from '@/ui/components/sheets';
import type {SessionsFolderUser} from './folderRoles';

type FolderUsersListProps = {
  /** Absent until they are there. */
  users?: SessionsFolderUser[];
  /** They didn't come. */
  onRetry?: () => void;
  /**
   * Gets the whole user and not just the id, since the menu that follows needs the name and the
   * role too.
   */
  selectUser: (user: SessionsFolderUser) => void;
};

/**
 * The order of the checks for an empty list matters. After a failed load users is still undefined,
 * so onRetry has to be tested first, or the spinner would stay instead of the error. An empty
 * array is truthy and so leads to the text, while undefined without onRetry means that loading
 * goes on.
 */
export const FolderUsersList = ({users, onRetry, selectUser}: FolderUsersListProps) => (
  <FlatList
    data={users}
    keyExtractor={({Id}) => String(Id)}
    style={styles.list}
    ListEmptyComponent={
      onRetry ? (
        <ErrorMessageWithRetry message="Can't load the users. Please try later." onRety={onRetry} />
      ) : users ? (
        <EmptyListText text="No users have been found" />
      ) : (
        <Spinner style={styles.loading} />
      )
    }
    renderItem={({item}) => (
      <BaseListItem bottomDivider>
        <AvatarWithInitials
          title={item.Name}
          source={{uri: item.AvatarUrl}}
          isDeletedAvatar={item.IsAccountDeleted}
          isDecoration
        />
        <BaseListItem.Content>
          <BaseListItem.Title>{item.Name}</BaseListItem.Title>
        </BaseListItem.Content>
        <Icon
          type="material-community"
          name="dots-horizontal"
          size={25}
          color="#757575"
          accessibilityLabel={`Menu of ${item.Name}`}
          onPress={() => selectUser(item)}
          containerStyle={styles.menu}
        />
      </BaseListItem>
    )}
  />
);

const styles = StyleSheet.create({
  list: {flex: 1},
  loading: {padding: 40},
  menu: {margin: 5},
});
