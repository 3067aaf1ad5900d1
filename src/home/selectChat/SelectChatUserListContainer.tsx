import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {
  APP_DEFAULT_ERROR_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import {goBack, navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  type ServerUserSearchHit,
  searchUserMapper,
  type UserSearchHit,
} from '@/core/records/userSearchHit';
import HeaderComponent from '@/ui/components/headers';
import {SearchedList} from '@/ui/components/layout/SearchedList';
import {BaseListItem} from '@/ui/components/sheets';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import {palette} from '@/ui/theme/palette';
import {usersRequests} from '@/users/usersRequests';

const PAGE_SIZE = 20;

/** The users with whom the signed-in one shares sessions. */
const SelectChatUserListContainer = () => {
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const {listProps} = useSearchedList<UserSearchHit>({
    getKey: ({userId}) => String(userId),
    pageSize: PAGE_SIZE,
    getItems: async (text, skip, take) => {
      const search = text.trim();
      const {data} = await apiFetch(
        usersRequests.getUsersByCommonSessionsRequest({search, skip, take}),
      );
      return (data as ServerUserSearchHit[]).map(searchUserMapper);
    },
    errorMessage: APP_DEFAULT_ERROR_MESSAGE,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
  });

  const renderItem = useCallback(
    ({item: {userId, name, email}}: {item: UserSearchHit}) => (
      <BaseListItem
        bottomDivider
        onPress={() => skipInOffline(() => navigateToRoute(routes.SelectChatSessionList, {userId}))}
      >
        <BaseListItem.Content>
          <BaseListItem.Title>{name}</BaseListItem.Title>
          <BaseListItem.Subtitle style={styles.email}>{email}</BaseListItem.Subtitle>
        </BaseListItem.Content>
      </BaseListItem>
    ),
    [skipInOffline],
  );

  return (
    <View style={styles.screen}>
      <HeaderComponent title="Select User" goBack={goBack} />
      <SearchedList
        {...listProps}
        renderItem={renderItem}
        placeholder="Search name or email"
        emptyText="No users have been found"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  email: {color: palette.inactive},
});

export default SelectChatUserListContainer;
