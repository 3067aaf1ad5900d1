import {ApiConnectionError} from '@/core/api/apiErrors';
import type {IConfigService} from '@/core/config/ConfigService';
import {log} from '@/core/logging/log';
import type {IIdentityStorage} from '@/core/storage/types';
import {identityClient} from '@/platform/identityClient';
import type {
  IdentityError,
  IdentitySettings,
  IdentityTokens,
} from '@/platform/identityClient/types';
import {AuthCanceledError} from './AuthCanceledError';
import type {StoredAccessToken} from './storedAccessToken';
import type {IAuthService, IIdentityService} from './types';

/** The token is renewed a little early, so that none expires on its way to the service. */
const EXPIRATION_MARGIN = 10_000;
/** One refresh serves every caller for this long, or each open screen would ask for its own. */
const SHARED_REFRESH_TIME = 15_000;
const CANCELED_CODES = ['authentication_failed', 'authentication_error'];
/**
 * The refusals that OAuth names for a token. Any other failure, like a gateway's "Service
 * Unavailable", says nothing about the sign-in.
 */
const REFUSAL_CODES = [
  'invalid_grant',
  'invalid_request',
  'invalid_client',
  'invalid_scope',
  'unauthorized_client',
  'unsupported_grant_type',
];

type Exchange = Pick<Partial<IdentitySettings>, 'redirectUrl' | 'additionalParameters'>;

export class AuthService implements IAuthService, IIdentityService {
  private sharedRefresh?: {
    startedAt: number;
    isRunning: boolean;
    token: Promise<string | null>;
    /** The token that the shared refresh gave. */
    result?: string | null;
  };
  /** Another one after each sign-in and log-out. */
  private signIn = Symbol('sign-in');
  private caller = Symbol('caller');
  private refusalListeners = new Set<() => void>();

  constructor(
    private readonly configService: IConfigService,
    private readonly storage: IIdentityStorage,
  ) {}

  login(subdomain?: string) {
    return this.loginAsWhoeverIsThere({...(subdomain && {subdomain})});
  }

  loginWithInvite(subdomain: string, inviteToken: string) {
    return this.loginAsWhoeverIsThere({subdomain, inviteToken});
  }

  async viewAccount(path = '') {
    const {authUrl} = await this.configService.get();
    await this.basicLogin({redirectUrl: `${authUrl}${path}`});
  }

  async logout({isForced = false} = {}) {
    this.startNewSignIn();
    // Side by side: a phone that can't note the wish to be asked must forget the sign-in all the same.
    await Promise.all([
      this.storage.setAccessToken(null),
      this.storage.setTenantSubdomain(null),
      isForced || this.storage.setIsNextUserAsked(true),
    ]);
  }

  async logoutFromIdentityServer() {
    try {
      const stored = await this.storage.getAccessToken();
      if (stored) {
        const {authLogoutRedirectUrl} = await this.configService.get();
        const settings = await this.getAuthConfig();
        await identityClient.endSession(settings, stored.idToken, authLogoutRedirectUrl);
      }
    } catch (error) {
      const {code, message} = error as IdentityError;
      log(`AuthService. Filed to logout (${code}): ${message}`);
    }
  }

  async getAccessToken() {
    const stored = await this.storage.getAccessToken();
    if (!stored) {
      return null;
    }
    return this.isExpired(stored) ? this.refreshAccessToken() : stored.accessToken;
  }

  refreshAccessToken(refused?: string) {
    if (!this.sharedRefresh || !this.isShared(this.sharedRefresh, refused)) {
      this.sharedRefresh = this.startRefresh();
    }
    return this.sharedRefresh.token;
  }

  getCaller() {
    return this.caller;
  }

  onSignInRefused(listener: () => void) {
    this.refusalListeners.add(listener);
    return () => void this.refusalListeners.delete(listener);
  }

  getTenantSubdomain() {
    return this.storage.getTenantSubdomain();
  }

  setTenantSubdomain(subdomain: string) {
    this.caller = Symbol('caller');
    return this.storage.setTenantSubdomain(subdomain);
  }

  /** The identity server may still know a user who has logged out here: then it asks who it is. */
  private async loginAsWhoeverIsThere(parameters: Record<string, string>) {
    const isAsked = await this.storage.getIsNextUserAsked();
    await this.basicLogin({
      additionalParameters: {
        ...parameters,
        ...(isAsked && {prompt: 'login'}),
        isAuthConfirmationRequired: 'true',
      },
    });
    if (isAsked) {
      await this.storage.setIsNextUserAsked(false);
    }
  }

  private async basicLogin(exchange: Exchange) {
    try {
      const tokens = await identityClient.authorize(await this.getAuthConfig(exchange));
      const signedIn = this.getAuthResult(tokens);
      this.startNewSignIn();
      await this.storage.setAccessToken(signedIn);
    } catch (error) {
      const {code, message} = error as IdentityError;
      log(`AuthService. Login has failed (${code}): ${message}`);
      throw code && CANCELED_CODES.includes(code) ? new AuthCanceledError() : error;
    }
  }

  /** The answer to a refresh that is still under way is dropped. */
  private startNewSignIn() {
    this.signIn = Symbol('sign-in');
    this.caller = Symbol('caller');
    this.sharedRefresh = undefined;
  }

  private isShared(
    {isRunning, startedAt, result}: NonNullable<typeof this.sharedRefresh>,
    refused?: string,
  ) {
    const age = Date.now() - startedAt;
    return isRunning || (age >= 0 && age < SHARED_REFRESH_TIME && result !== refused);
  }

  private startRefresh() {
    const refresh: NonNullable<typeof this.sharedRefresh> = {
      startedAt: Date.now(),
      isRunning: true,
      token: this.refreshAccessTokenAttempt(),
    };
    refresh.token.then(
      result => {
        refresh.isRunning = false;
        refresh.result = result;
        if (result === null && this.sharedRefresh === refresh) {
          for (const tell of this.refusalListeners) {
            tell();
          }
        }
      },
      () => {
        // Without an answer there is no result to share: the network may be back any moment.
        if (this.sharedRefresh === refresh) {
          this.sharedRefresh = undefined;
        }
      },
    );
    return refresh;
  }

  private async refreshAccessTokenAttempt() {
    const {signIn} = this;
    try {
      const stored = await this.storage.getAccessToken();
      if (!stored) {
        return null;
      }
      const tokens = await identityClient.refresh(await this.getAuthConfig(), stored.refreshToken);
      const renewed = this.getAuthResult(tokens, stored);
      if (signIn !== this.signIn) {
        return null;
      }
      await this.storage.setAccessToken(renewed).catch(({message}: Error) => {
        // A locked phone may refuse to store it. The token is good all the same, and stays in memory.
        log(`AuthService. The refreshed access token can't be stored: ${message}`);
      });
      return renewed.accessToken;
    } catch (error) {
      const {message, code = ''} = error as IdentityError;
      log(`AuthService. Filed to refresh access token: ${message}`);
      if (REFUSAL_CODES.includes(code)) {
        return null;
      }
      throw new ApiConnectionError(error);
    }
  }

  private isExpired({accessTokenExpirationTimestamp}: StoredAccessToken) {
    // A record without the moment counts as expired.
    return !(accessTokenExpirationTimestamp > Date.now());
  }

  /** Made anew for each exchange: the developer settings can change the identity server. */
  private async getAuthConfig(exchange: Exchange = {}): Promise<IdentitySettings> {
    const {authUrl, authClientId, authRedirectUrl} = await this.configService.get();
    return {
      issuer: authUrl,
      clientId: authClientId,
      redirectUrl: authRedirectUrl,
      scopes: ['quillora_api', 'offline_access', 'openid', 'profile'],
      connectionTimeoutSeconds: 5,
      ...exchange,
    };
  }

  private getAuthResult(tokens: IdentityTokens, previous?: StoredAccessToken): StoredAccessToken {
    const expiration = new Date(tokens.accessTokenExpirationDate).getTime() - EXPIRATION_MARGIN;
    return {
      accessToken: tokens.accessToken,
      accessTokenExpirationDate: new Date(expiration).toISOString(),
      accessTokenExpirationTimestamp: expiration,
      // A refresh need not bring new ones; then the old ones stay good.
      refreshToken: tokens.refreshToken ?? previous?.refreshToken ?? '',
      idToken: tokens.idToken ?? previous?.idToken ?? '',
    };
  }
}
