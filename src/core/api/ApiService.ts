import type {IIdentityService} from '@/core/auth/types';
import type {IConfigService} from '@/core/config/ConfigService';
import {
  ApiConnectionError,
  ApiError,
  ApiServerError,
  CallerLeftApiError,
  ForbiddenApiError,
  ProfileDisabledApiError,
  SignInRefusedApiError,
  TenantRequiresMfaApiError,
} from './apiErrors';
import type {ApiRequest, ApiResponse, CallOptions} from './apiTypes';
import {APP_VERSION} from './appVersion';
import {exchange, FailedExchange, type OutgoingRequest} from './httpExchange';
import {timeLimits} from './timeLimits';
import {withinTime} from './withinTime';

/** Sends a request to the service. Whatever goes wrong fails as one of the `ApiError` kinds. */
export type Endpoint = <Data = unknown>(
  request: ApiRequest & CallOptions,
) => Promise<ApiResponse<Data>>;

export type IApiService = {
  initEndpoint(): Promise<Endpoint>;
  getEndpoint(): Promise<Endpoint>;
};

const UNAUTHORIZED = 401;
/** The first new token may be one that others got just before, and be refused as well. */
const MOST_NEW_TOKENS = 2;

const isUnauthorized = (failure: unknown): failure is FailedExchange =>
  failure instanceof FailedExchange && failure.answer?.status === UNAUTHORIZED;

const withHeader = (request: OutgoingRequest, name: string, value: string | null) =>
  value ? {...request, headers: {...request.headers, [name]: value}} : request;

const withToken = (request: OutgoingRequest, token: string | null) =>
  withHeader(request, 'Authorization', token && `Bearer ${token}`);

const getToken = ({headers}: OutgoingRequest) => headers.Authorization?.replace('Bearer ', '');

export class ApiService implements IApiService {
  private endpoint?: Endpoint;

  constructor(
    private readonly configService: Pick<IConfigService, 'get'>,
    private readonly identityService: IIdentityService,
  ) {}

  /** Takes over a changed API host. Requests under way finish where they started. */
  async initEndpoint() {
    const {apiHost} = await this.configService.get();
    const endpoint = (request: ApiRequest & CallOptions) => this.send(apiHost, request);
    this.endpoint = endpoint as Endpoint;
    return this.endpoint;
  }

  async getEndpoint() {
    return this.endpoint ?? this.initEndpoint();
  }

  private async send(host: string, request: ApiRequest & CallOptions): Promise<ApiResponse> {
    const {isUpload, signal, onProgress} = request;
    const {timeLimit = isUpload ? timeLimits.standstill : timeLimits.call} = request;
    return withinTime({timeLimit, signal}, watch =>
      this.sendAs(this.identityService.getCaller(), {
        ...request,
        host,
        headers: {Accept: 'application/json'},
        signal: watch.signal,
        onProgress: share => {
          watch.onProgress();
          onProgress?.(share);
        },
        onArrival: () => {
          // A request's own `timeLimit` also covers the arrival of the answer.
          if (!request.timeLimit) {
            watch.onProgress(timeLimits.arrival);
          }
        },
      }),
    );
  }

  /**
   * A call belongs to the user who began it, in the tenant of that moment. Once that user has signed out or
   * changed the tenant, it isn't sent any more, and an answer still on its way is dropped.
   */
  private async sendAs(caller: symbol, request: OutgoingRequest) {
    const checkCaller = () => {
      if (caller !== this.identityService.getCaller()) {
        throw new CallerLeftApiError();
      }
    };
    const sendOnce = async (prepared: OutgoingRequest) => {
      checkCaller();
      return exchange(prepared).finally(checkCaller);
    };
    return this.prepare(request)
      .then(sendOnce)
      .catch(failure => this.useRefreshAccessToken(failure, sendOnce))
      .catch(this.useErrorValidation);
  }

  private async prepare(request: OutgoingRequest) {
    let prepared = request;
    for (const step of [this.useAppVersionHeader, this.useAuthHeader, this.useTenantHeader]) {
      prepared = await step(prepared);
    }
    return prepared;
  }

  private useAppVersionHeader = async (request: OutgoingRequest) =>
    withHeader(request, 'x-app-version', APP_VERSION);

  private useAuthHeader = async (request: OutgoingRequest) =>
    request.isForAnybody
      ? request
      : withToken(request, await this.identityService.getAccessToken());

  private useTenantHeader = async (request: OutgoingRequest) =>
    withHeader(request, 'x-tenant-subdomain', await this.identityService.getTenantSubdomain());

  /** A token may be taken back before its time. Only a refused refresh ends the sign-in. */
  private async useRefreshAccessToken(
    failure: unknown,
    sendOnce: (request: OutgoingRequest) => Promise<ApiResponse>,
  ) {
    let last = failure;
    for (let left = MOST_NEW_TOKENS; left > 0 && isUnauthorized(last); left -= 1) {
      const {request, answer} = last;
      const token = await this.identityService.refreshAccessToken(getToken(request));
      if (!token) {
        throw new SignInRefusedApiError(answer?.data);
      }
      try {
        return await sendOnce(withToken(request, token));
      } catch (again) {
        last = again;
      }
    }
    throw last;
  }

  /** The failed exchange ends here: it holds the token, and errors travel into logs and reports. */
  private useErrorValidation = (failure: unknown): never => {
    if (failure instanceof ApiError) {
      throw failure;
    }
    const {answer, reason} =
      failure instanceof FailedExchange ? failure : {answer: undefined, reason: failure};
    if (!answer?.status) {
      throw new ApiConnectionError(reason);
    }
    const {status, data} = answer;
    if (status === ForbiddenApiError.StatusCode) {
      throw this.getForbiddenApiError(data);
    }
    throw status >= 500 && status <= 599
      ? new ApiServerError(status, data)
      : new ApiError(undefined, status, data);
  };

  private getForbiddenApiError(data: unknown) {
    switch (data) {
      case TenantRequiresMfaApiError.ErrorName:
        return new TenantRequiresMfaApiError();
      case ProfileDisabledApiError.ErrorName:
        return new ProfileDisabledApiError();
      default:
        return new ForbiddenApiError('Access to the tenant has been restricted.', data);
    }
  }
}
