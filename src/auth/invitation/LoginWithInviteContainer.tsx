import {type RouteProp, useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {
  type TenantLoginParams,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import {goBack} from '@/core/navigation/navigationService';
import {authService} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {isProcessingSelector} from '../loginSelectors';
import {reportSignInFailure} from '../signInFailure';
import {LoginWithInvite} from './LoginWithInvite';

/** A link to a session names it; an invitation has a token, and the service knows its session. */
type Invitation = {subdomain: string; token?: string; contentId?: number};

/** Signs in at the identity server and gives the tenant login that follows. */
const signIn = async ({
  subdomain,
  token = '',
  contentId,
}: Invitation): Promise<TenantLoginParams> => {
  if (contentId) {
    await authService.login(subdomain);
    const type = TenantLoginType.TenantLoginByInvite;
    return {type, tenantSubdomain: subdomain, contentId};
  }
  await authService.loginWithInvite(subdomain, token);
  const type = TenantLoginType.TenantLoginByInviteWithPassword;
  return {type, tenantSubdomain: subdomain, inviteToken: token};
};

/** Where a link leads that brings a user into a tenant: the sign-in starts by itself. */
const LoginWithInviteContainer = () => {
  const {subdomain, token, contentId} = useRoute<RouteProp<{Invite: Invitation}>>().params;
  const dispatch = useAppDispatch();
  const isProcessing = useAppSelector(isProcessingSelector);
  const [isSigningIn, setIsSigningIn] = useState(true);

  useEffect(() => {
    // Another link can come while the identity server's page is open: then only that one counts.
    let isCurrent = true;
    const run = async () => {
      setIsSigningIn(true);
      try {
        const login = await signIn({subdomain, token, contentId});
        if (isCurrent) {
          setIsSigningIn(false);
          dispatch(tenantLoginRequest(login));
        }
      } catch (error) {
        if (isCurrent) {
          setIsSigningIn(false);
          goBack();
          reportSignInFailure(error);
        }
      }
    };
    run();
    return () => {
      isCurrent = false;
    };
  }, [subdomain, token, contentId, dispatch]);

  return <LoginWithInvite isProcessing={isProcessing || isSigningIn} goBack={goBack} />;
};

export default LoginWithInviteContainer;
