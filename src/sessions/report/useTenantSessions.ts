import {useCallback, useRef, useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useInfiniteScroll} from '@/ui/hooks/useInfiniteScroll';
import {tenantSessionsRequests} from '../requests/tenantSessionsRequests';
import {getDefaultFilterSettings, type TenantSessionFilter} from './filters/tenantSessionFilter';
import {type ServerTenantSession, type TenantSession, tenantSessionMapper} from './tenantSession';

const PAGE_SIZE = 25;
/** Spares the service a search for each letter. */
const TYPING_PAUSE = 300;

/** Sessions move between the pages while the user reads: what is listed isn't listed again. */
const addPage = (list: TenantSession[], page: TenantSession[]) => {
  const known = new Set(list.map(({contentId}) => contentId));
  return [...list, ...page.filter(({contentId}) => !known.has(contentId))];
};

/** The report page by page, as it is searched, sorted and limited to some days. */
export const useTenantSessions = () => {
  const apiFetch = useApiFetch();
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState(getDefaultFilterSettings);
  const askedText = useRef('');
  const latestLoad = useRef<object>(null);

  const getNextItems = async (skip: number, take: number) => {
    const load = {};
    latestLoad.current = load;
    if (askedText.current !== searchText) {
      askedText.current = searchText;
      await new Promise(resolve => setTimeout(resolve, TYPING_PAUSE));
      if (latestLoad.current !== load) {
        // The user has typed on, and the list waits for a later answer.
        return [];
      }
    }
    const {data} = await apiFetch(
      tenantSessionsRequests.tenantSessionSearchRequest({
        ...filter,
        startDate: filter.startDate.toISOString(),
        endDate: filter.endDate.toISOString(),
        searchText: searchText.trim(),
        skip,
        take,
      }),
    );
    return (data as ServerTenantSession[]).map(tenantSessionMapper);
  };

  const {entityList, isProcessing, reloadItems, loadNextItems, ...list} = useInfiniteScroll({
    pageSize: PAGE_SIZE,
    getNextItems,
    normalizeArray: addPage,
    errorMessage: 'Cannot load sessions. Please try later.',
    offlineErrorMessage:
      'The list of sessions cannot be received. This action is not available offline.',
  });

  const onSearch = useCallback(
    (text: string) => {
      setSearchText(text);
      reloadItems(true);
    },
    [reloadItems],
  );
  const onFilterChange = useCallback(
    (changed: TenantSessionFilter) => {
      setFilter(changed);
      reloadItems(true);
    },
    [reloadItems],
  );

  return {
    sessionList: entityList,
    isLoading: isProcessing && !list.isRefreshing,
    isRefreshing: list.isRefreshing,
    hasFailed: list.isFailed,
    searchText,
    onSearch,
    filter,
    onFilterChange,
    onRefresh: useCallback(() => reloadItems(), [reloadItems]),
    onEndReached: loadNextItems,
  };
};
