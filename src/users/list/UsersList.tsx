/*
 * Lays the session's users out in a grid of one or two columns with pull to refresh and, where
 * allowed, a floating invite button. An odd count in two columns gets an empty cell at the end:
 * five users make six cells, so the fifth tile keeps half the width instead of stretching over the
 * row.
 */
import {FlatList, StyleSheet, View} from 'react-native';
import type {ParticipantUserEntry} from '@/core/selectors/usersSelectors';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {RoundButton} from '@/ui/components/buttons';
import {SessionHeader} from '@/ui/components/headers';
import {palette} from '@/ui/theme/palette';
import {GoToCallButtonContainer} from '../GoToCallButtonContainer';
import {UserItemContainer} from './UserItemContainer';

type UsersListProps = {
  users: ParticipantUserEntry[];
  /**
   * The padding adds a single null, which completes a row for two columns but not for three or
   * more.
   */
  columnNumber: number;
  /**
   * Besides showing the button, it adds space under the list so that the last tiles can be
   * scrolled clear of it.
   */
  isInviteAvailable: boolean;
  onInvite: () => void;
  onRefresh: () => void;
};

export const UsersList = ({
  users,
  columnNumber,
  isInviteAvailable,
  onInvite,
  onRefresh,
}: UsersListProps) => {
  // The last of an odd number keeps to its half.
  const cells = columnNumber > 1 && users.length % 2 ? [...users, null] : users;
  // FlatList can't change numColumns while mounted, so columnNumber is also its key and a rotation
  // that changes it builds a new list. The empty cell gets the key "undefined", which stays unique
  // because there is at most one.
  return (
    <View style={styles.screen}>
      <SessionHeader
        title="Users"
        rightComponent={<GoToCallButtonContainer />}
        blockGoBackDuringCall
      />
      <PullToRefresh isRefreshing={false} onRefresh={onRefresh}>
        {refreshControl => (
          <FlatList
            key={columnNumber}
            numColumns={columnNumber}
            data={cells}
            keyExtractor={entry => String(entry?.userId)}
            refreshControl={refreshControl}
            contentContainerStyle={[styles.list, isInviteAvailable && styles.aboveButton]}
            renderItem={({item}) => (
              <View style={styles.cell}>
                {item && <UserItemContainer user={item.user} participantId={item.participantId} />}
              </View>
            )}
          />
        )}
      </PullToRefresh>
      {isInviteAvailable && (
        <RoundButton
          icon={{type: 'material-community', name: 'plus', size: 30, color: '#fff'}}
          accessibilityLabel="Invite users"
          onPress={onInvite}
          containerStyle={styles.invite}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  list: {paddingVertical: 4},
  aboveButton: {paddingBottom: 84},
  cell: {flex: 1, paddingHorizontal: 8, paddingVertical: 4},
  invite: {position: 'absolute', right: 10, bottom: 10},
});
