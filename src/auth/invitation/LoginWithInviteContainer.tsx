import {type RouteProp, useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {
  type TenantLoginParams,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import {goBack} from '@/core/navigation/navigationService';
import {authService} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLatest} from '@/ui/hooks/useLatest';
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

const isSame = (one: Invitation | undefined, other: Invitation) =>
  one?.subdomain === other.subdomain &&
  one.token === other.token &&
  one.contentId === other.contentId;

/** Where a link leads that brings a user into a tenant: the sign-in starts by itself. */
const LoginWithInviteContainer = () => {
  // Another record each time that a link is opened, also for the same link.
  const {params: opened} = useRoute<RouteProp<{Invite: Invitation}>>();
  const dispatch = useAppDispatch();
  const isLoggingIn = useAppSelector(isProcessingSelector);
  const [isSigningIn, setIsSigningIn] = useState(true);
  const isProcessing = isLoggingIn || isSigningIn;
  const latestIsProcessing = useLatest(isProcessing);
  const latest = useRef<Invitation>(undefined);

  const start = useCallback(
    async (invitation: Invitation) => {
      latest.current = invitation;
      // Another link can come while the identity server's page is open: then only that one counts.
      const isCurrent = () => latest.current === invitation;
      setIsSigningIn(true);
      try {
        const login = await signIn(invitation);
        if (isCurrent()) {
          setIsSigningIn(false);
          dispatch(tenantLoginRequest(login));
        }
      } catch (error) {
        if (isCurrent()) {
          setIsSigningIn(false);
          goBack();
          reportSignInFailure(error);
        }
      }
    },
    [dispatch],
  );

  useEffect(() => {
    const isPressedTwice = latestIsProcessing.current && isSame(latest.current, opened);
    if (!isPressedTwice) {
      start(opened);
    }
  }, [opened, start, latestIsProcessing]);

  useEffect(
    () => () => {
      latest.current = undefined;
    },
    [],
  );

  return (
    <LoginWithInvite isProcessing={isProcessing} goBack={goBack} tryAgain={() => start(opened)} />
  );
};

export default LoginWithInviteContainer;
