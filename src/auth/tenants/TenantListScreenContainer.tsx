import {useCallback} from 'react';
import {TenantLoginType, tenantLoginRequest} from '@/core/actions/loginActions';
import {replaceStack} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {authService} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {isProcessingSelector} from '../loginSelectors';
import {TenantListView} from './TenantListView';

/** Signed in at the identity server: now the user picks where to work. */
const TenantListScreenContainer = () => {
  const dispatch = useAppDispatch();
  const isProcessing = useAppSelector(isProcessingSelector);

  const onLogin = useCallback(
    (tenantSubdomain: string) =>
      dispatch(tenantLoginRequest({type: TenantLoginType.TenantLogin, tenantSubdomain})),
    [dispatch],
  );

  const onSignout = async () => {
    await authService.logout();
    replaceStack(routes.Home);
  };

  return <TenantListView isProcessing={isProcessing} onLogin={onLogin} onSignout={onSignout} />;
};

export default TenantListScreenContainer;
