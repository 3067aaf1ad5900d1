import {useState} from 'react';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import {tenantSessionsRequests} from '../requests/tenantSessionsRequests';
import {getDefaultFilterSettings, type TenantSessionFilter} from './filters/tenantSessionFilter';
import {type ServerTenantSession, type TenantSession, tenantSessionMapper} from './tenantSession';

/** The report page by page, as it is searched, sorted and limited to some days. */
export const useTenantSessions = () => {
  const apiFetch = useApiFetch();
  const [filter, setFilter] = useState(getDefaultFilterSettings);

  const getItems = async (searchText: string, skip: number, take: number) => {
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

  const {listProps, startAnew} = useSearchedList<TenantSession>({
    pageSize: 25,
    getItems,
    getKey: ({contentId}) => String(contentId),
    errorMessage: 'Cannot load sessions. Please try later.',
    offlineErrorMessage:
      'The list of sessions cannot be received. This action is not available offline.',
  });

  const onFilterChange = (changed: TenantSessionFilter) => {
    setFilter(changed);
    startAnew();
  };
  return {listProps, filter, onFilterChange};
};
