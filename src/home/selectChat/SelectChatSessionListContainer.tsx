import pluralize from 'pluralize';
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {
  APP_DEFAULT_ERROR_MESSAGE,
  REVIEWER_ACCESS_RESTRICTED_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE,
} from '@/core/messages';
import {goBack} from '@/core/navigation/navigationService';
import {SessionUserRole} from '@/core/permissions/roles';
import {ChatTopic} from '@/core/records/chatTopics';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {openChat} from '@/notifications/externalNotificationsActions';
import {sessionListRequests} from '@/sessions/requests/sessionListRequests';
import type {ServerSession, SessionListEntry} from '@/sessions/state/sessionListRecords';
import {sessionListMapper} from '@/sessions/state/sessionMapper';
import HeaderComponent from '@/ui/components/headers';
import {SearchedList} from '@/ui/components/layout/SearchedList';
import {useAndvancedInfiniteScroll} from '@/ui/hooks/useAndvancedInfiniteScroll';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {palette} from '@/ui/theme/palette';
import {SelectChatSessionItem} from './SelectChatSessionItem';

const PAGE_SIZE = 20;

const getKey = ({id}: SessionListEntry) => String(id);

/** The sessions in which the chosen user takes part, too. */
const SelectChatSessionListContainer = ({route}: {route: {params: {userId: number}}}) => {
  const {userId} = route.params;
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode, skipInOffline} = useOffline();
  const currentUserId = useAppSelector(currentUserIdSelector);
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const [searchText, setSearchText] = useState('');

  const getSessions = async (pageNumber: number, participantId: number, text: string) => {
    const request = sessionListRequests.getSessionListWithFilteringRequest({
      participantIds: [participantId],
      searchSessionText: text.trim(),
      pageNumber,
      pageSize: PAGE_SIZE,
    });
    try {
      const answer = await skipInOffline(() => apiFetch(request));
      return answer && sessionListMapper(answer.data as ServerSession[]);
    } catch (error) {
      console.warn('No sessions to chat in', error);
      dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
    }
  };
  const {entityList, loadNextItems, onRefresh, isFailed, isProcessing, isRefreshing} =
    useAndvancedInfiniteScroll({
      getItems: getSessions,
      pageSize: PAGE_SIZE,
      currentFilters: userId,
      searchText,
      offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE,
    });

  const renderItem = useCallback(
    ({item}: {item: SessionListEntry}) => (
      <SelectChatSessionItem
        session={item}
        onPress={({id, role}) =>
          dispatch(
            role === SessionUserRole.Reviewer
              ? addNotification({text: REVIEWER_ACCESS_RESTRICTED_MESSAGE})
              : openChat({
                  ContentId: String(id),
                  UserId: String(currentUserId),
                  ReceiverId: String(userId),
                  TopicType: `${ChatTopic.Session}`,
                  TopicId: String(id),
                }),
          )
        }
      />
    ),
    [dispatch, currentUserId, userId],
  );

  const sessionName = pluralize.singular(sessionsNavbarTitle);
  return (
    <View style={styles.screen}>
      <HeaderComponent title={`Select ${sessionName}`} goBack={goBack} />
      <SearchedList
        data={entityList}
        keyExtractor={getKey}
        renderItem={renderItem}
        searchText={searchText}
        onChangeSearchText={setSearchText}
        placeholder={`Search ${sessionName.toLowerCase()} name`}
        isFailed={isFailed}
        isProcessing={isProcessing}
        isRefreshing={isRefreshing}
        onRefresh={onRefresh}
        onEndReached={() => !isOfflineMode && loadNextItems()}
        emptyText={`No ${sessionsNavbarTitle.toLowerCase()} have been found`}
      />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: palette.surface}});

export default SelectChatSessionListContainer;
