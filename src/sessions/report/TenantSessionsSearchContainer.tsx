import {useRef, useState} from 'react';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useInfiniteScroll} from '@/ui/hooks/useInfiniteScroll';
import {useToggle} from '@/ui/hooks/useToggle';
import {tenantSessionsRequests} from '../requests/tenantSessionsRequests';
import {getDefaultFilterSettings, type TenantSessionFilter} from './filters/tenantSessionFilter';
import {TenantSessionsSearch} from './TenantSessionsSearch';
import {type ServerTenantSession, type TenantSession, tenantSessionMapper} from './tenantSession';

const PAGE_SIZE = 25;
/** Spares the service a search for each letter. */
const TYPING_PAUSE = 300;

/** Sessions move between the pages while the user reads: what is listed isn't listed again. */
const addPage = (list: TenantSession[], page: TenantSession[]) => {
  const known = new Set(list.map(({contentId}) => contentId));
  return [...list, ...page.filter(({contentId}) => !known.has(contentId))];
};

export const TenantSessionsSearchContainer = () => {
  const apiFetch = useApiFetch();
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState(getDefaultFilterSettings);
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  const [hasFailed, setHasFailed] = useState(false);
  const askedText = useRef('');
  const latestLoad = useRef<object>(null);

  const getNextItems = async (skip: number, take: number) => {
    const load = {};
    latestLoad.current = load;
    if (askedText.current !== searchText) {
      askedText.current = searchText;
      await new Promise(resolve => setTimeout(resolve, TYPING_PAUSE));
      if (latestLoad.current !== load) {
        // Typed on: nobody waits for this one any more.
        return [];
      }
    }
    try {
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
      const page = (data as ServerTenantSession[]).map(tenantSessionMapper);
      setHasFailed(false);
      return page;
    } catch (error) {
      setHasFailed(true);
      throw error;
    }
  };

  const {entityList, isProcessing, isRefreshing, reloadItems, loadNextItems} = useInfiniteScroll({
    pageSize: PAGE_SIZE,
    getNextItems,
    normalizeArray: addPage,
    errorMessage: 'Cannot load sessions. Please try later.',
    offlineErrorMessage:
      'The list of sessions cannot be received. This action is not available offline.',
  });

  return (
    <TenantSessionsSearch
      sessionsNavbarTitle={sessionsNavbarTitle}
      sessionList={entityList}
      isRefreshing={isRefreshing}
      isLoading={isProcessing && !isRefreshing}
      hasFailed={hasFailed || isOfflineMode}
      searchText={searchText}
      onSearch={text => {
        setSearchText(text);
        reloadItems(true);
      }}
      filter={filter}
      isFilterVisible={isFilterVisible}
      openFilter={openFilter}
      closeFilter={closeFilter}
      onFilterChange={(changed: TenantSessionFilter) => {
        setFilter(changed);
        reloadItems(true);
      }}
      onRefresh={reloadItems}
      onEndReached={loadNextItems}
    />
  );
};
