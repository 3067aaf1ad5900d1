import {useCallback} from 'react';
import {switchTenant} from '@/core/actions/loginActions';
import {tenantSubdomainSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLosingWorkGuard} from '@/ui/hooks/useLosingWorkGuard';
import {SwitchTenantView} from './SwitchTenantView';

/** Leads to another tenant of the same account. The switch itself takes these screens away. */
const SwitchTenantContainer = () => {
  const dispatch = useAppDispatch();
  const askBeforeLosingWork = useLosingWorkGuard();
  const onSelect = useCallback(
    (tenantSubdomain: string) =>
      askBeforeLosingWork(() => dispatch(switchTenant({tenantSubdomain}))),
    [dispatch, askBeforeLosingWork],
  );
  return (
    <SwitchTenantView
      currentTenantSubdomain={useAppSelector(tenantSubdomainSelector)}
      onSelect={onSelect}
    />
  );
};

export default SwitchTenantContainer;
