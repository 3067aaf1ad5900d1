import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useToggle} from '@/ui/hooks/useToggle';
import {TenantSessionsSearch} from './TenantSessionsSearch';
import {useTenantSessions} from './useTenantSessions';

export const TenantSessionsSearchContainer = () => {
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const {sessionsNavbarTitle = 'Sessions'} = useAppSelector(tenantSettingsSelector);
  const [isFilterVisible, openFilter, closeFilter] = useToggle();
  const {hasFailed, ...sessions} = useTenantSessions();
  return (
    <TenantSessionsSearch
      {...sessions}
      sessionsNavbarTitle={sessionsNavbarTitle}
      hasFailed={hasFailed || isOfflineMode}
      isFilterVisible={isFilterVisible}
      openFilter={openFilter}
      closeFilter={closeFilter}
    />
  );
};
