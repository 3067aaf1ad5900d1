import {useCallback} from 'react';
import {isProcessingSelector} from '@/auth/loginSelectors';
import {switchTenant} from '@/core/actions/loginActions';
import {tenantSubdomainSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {useOffline} from '@/ui/hooks/useOffline';
import {SwitchTenantView} from './SwitchTenantView';

/**
 * Leads to another tenant of the same account. The switch itself takes these screens away. Not without a
 * network: the user would be signed out here, and get in nowhere.
 */
const SwitchTenantContainer = () => {
  const dispatch = useAppDispatch();
  const askBeforeLosingWork = useLosingWorkGuard();
  const {skipInOffline} = useOffline();
  const onSelect = useCallback(
    (tenantSubdomain: string) =>
      skipInOffline(() => askBeforeLosingWork(() => dispatch(switchTenant({tenantSubdomain})))),
    [dispatch, askBeforeLosingWork, skipInOffline],
  );
  return (
    <SwitchTenantView
      currentTenantSubdomain={useAppSelector(tenantSubdomainSelector)}
      isProcessing={useAppSelector(isProcessingSelector)}
      onSelect={onSelect}
    />
  );
};

export default SwitchTenantContainer;
