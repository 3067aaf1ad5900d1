import {useEffect, useMemo, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE, UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useAndvancedInfiniteScroll} from '@/ui/hooks/useAndvancedInfiniteScroll';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {SessionSortingOrder, sessionsTrashRequests} from '../requests/sessionsTrashRequests';
import type {ServerSession} from '../state/sessionListRecords';
import {sessionListMapper} from '../state/sessionMapper';

const PAGE_SIZE = 25;

/** The sessions in the trash, searched and paged by the service. */
export const useDeletedSessions = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const [searchText, setSearchText] = useState('');

  const getItems = async (pageNumber: number, sortingColumn: string, text: string) => {
    const request = sessionsTrashRequests.getRemovedSessionsByPageRequest({
      pageNumber,
      pageSize: PAGE_SIZE,
      sortingColumn,
      sortingOrder: SessionSortingOrder.Desc,
      searchText: text.trim(),
    });
    try {
      const {data} = await apiFetch(request);
      return sessionListMapper(data as ServerSession[]);
    } catch {
      dispatch(addNotification({text: APP_DEFAULT_ERROR_MESSAGE}));
    }
  };

  const paging = useAndvancedInfiniteScroll({
    getItems,
    pageSize: PAGE_SIZE,
    currentFilters: 'CreatedOn',
    searchText,
    setSearchText,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE,
  });
  const {entityList, isFailed, isProcessing, loadNextItems} = paging;

  // The service also lists what others have deleted; only its owner can do anything with a session.
  const currentUserId = useAppSelector(currentUserIdSelector);
  const sessions = useMemo(
    () => entityList.filter(({owner}) => owner.id === currentUserId),
    [entityList, currentUserId],
  );

  // A page without an own session adds nothing that could be scrolled to its end.
  const lastPage = entityList.slice(-PAGE_SIZE);
  const isNothingAdded =
    lastPage.length === PAGE_SIZE && lastPage.every(({owner}) => owner.id !== currentUserId);
  const isNextNeeded = isNothingAdded && !isProcessing && !isFailed && !isOfflineMode;
  useEffect(() => {
    if (isNextNeeded) {
      void loadNextItems();
    }
  }, [isNextNeeded, loadNextItems]);

  return {...paging, sessions, isEmpty: entityList.length === 0};
};
