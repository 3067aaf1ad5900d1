/*
 * Joins the report's data hook with what the screen adds to it: the tenant's word for sessions and
 * whether the filter sheet is open.
 */
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useToggle} from '@/ui/hooks/useToggle';
import {TenantSessionsSearch} from './TenantSessionsSearch';
import {useTenantSessions} from './useTenantSessions';

export const TenantSessionsSearchContainer = () => {
  // The default steps in for undefined alone; null or an empty text would pass through.
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  return (
    <TenantSessionsSearch
      {...useTenantSessions()}
      sessionsNavbarTitle={sessionsNavbarTitle}
      isFilterVisible={isFilterVisible}
      openFilter={openFilter}
      closeFilter={closeFilter}
    />
  );
};
