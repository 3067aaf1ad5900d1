import {type RouteProp, useRoute} from '@react-navigation/native';
import {type RefObject, useCallback, useEffect, useRef, useState} from 'react';
import {
  type TenantLoginParams,
  TenantLoginType,
  tenantLoginRequest,
} from '@/core/actions/loginActions';
import {AuthCanceledError} from '@/core/auth/AuthCanceledError';
import {askUser} from '@/core/helpers/askUser';
import {goBack} from '@/core/navigation/navigationService';
import {authService, configService} from '@/core/services';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useLatest} from '@/ui/hooks/useLatest';
import {isProcessingSelector} from '../loginSelectors';
import {nameOtherServers} from '../otherServers';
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
  // A link leads past the landing page, which would have said so.
  const otherServers = nameOtherServers(await configService.get());
  if (
    otherServers &&
    !(await askUser({title: 'Sign in', message: `${otherServers}. Sign in there?`}))
  ) {
    throw new AuthCanceledError();
  }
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

/**
 * Signs in with the link that was opened last, or gives nothing once the user has left. A phone shows
 * one sign-in page at a time, and Android closes it when a link brings the app to the front: a link
 * that comes meanwhile, also the same one again, has its turn when the page is gone.
 */
const signInWithLatest = async (
  latest: RefObject<Invitation | undefined>,
): Promise<TenantLoginParams | undefined> => {
  const invitation = latest.current;
  if (!invitation) {
    return undefined;
  }
  try {
    const login = await signIn(invitation);
    if (isSame(latest.current, invitation)) {
      return login;
    }
  } catch (error) {
    if (latest.current === invitation) {
      throw error;
    }
  }
  return signInWithLatest(latest);
};

/** Where a link leads that brings a user into a tenant: the sign-in starts by itself. */
const LoginWithInviteContainer = () => {
  // Another record each time that a link is opened, also for the same link.
  const {params: opened} = useRoute<RouteProp<{Invite: Invitation}>>();
  const dispatch = useAppDispatch();
  const isLoggingIn = useAppSelector(isProcessingSelector);
  const [isSigningIn, setIsSigningIn] = useState(!isLoggingIn);
  const latestIsLoggingIn = useLatest(isLoggingIn);
  const latest = useRef<Invitation>(undefined);
  const isPageOpen = useRef(false);

  const start = useCallback(
    async (invitation: Invitation) => {
      latest.current = invitation;
      if (isPageOpen.current) {
        return;
      }
      isPageOpen.current = true;
      setIsSigningIn(true);
      try {
        const login = await signInWithLatest(latest);
        if (login) {
          dispatch(tenantLoginRequest(login));
        }
      } catch (error) {
        goBack();
        reportSignInFailure(error);
      } finally {
        isPageOpen.current = false;
        setIsSigningIn(false);
      }
    },
    [dispatch],
  );

  useEffect(() => {
    const {current = opened} = latest;
    // The same link was pressed twice, or the user has picked a tenant just before: another sign-in would
    // replace the tokens of the login that runs.
    const isUnderWay = latestIsLoggingIn.current && isSame(current, opened);
    if (!isUnderWay) {
      start(opened);
    }
  }, [opened, start, latestIsLoggingIn]);

  useEffect(
    () => () => {
      latest.current = undefined;
    },
    [],
  );

  return (
    <LoginWithInvite
      isProcessing={isLoggingIn || isSigningIn}
      goBack={goBack}
      tryAgain={() => start(opened)}
    />
  );
};

export default LoginWithInviteContainer;
