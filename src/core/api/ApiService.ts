import type {IIdentityService} from '@/core/auth/types';
import type {IConfigService} from '@/core/config/ConfigService';
import {
  ApiConnectionError,
  ApiError,
  ApiServerError,
  ForbiddenApiError,
  ProfileDisabledApiError,
  TenantRequiresMfaApiError,
} from './apiErrors';
import type {ApiRequest, ApiResponse} from './apiTypes';
import {APP_VERSION} from './appVersion';
import {exchange, FailedExchange, type OutgoingRequest} from './httpExchange';

/** Sends a request to the service. Whatever goes wrong fails as one of the `ApiError` kinds. */
export type Endpoint = <Data = unknown>(
  request: ApiRequest & {signal?: AbortSignal},
) => Promise<ApiResponse<Data>>;

export type IApiService = {
  initEndpoint(): Promise<Endpoint>;
  getEndpoint(): Promise<Endpoint>;
};

const withHeader = (request: OutgoingRequest, name: string, value: string | null) =>
  value ? {...request, headers: {...request.headers, [name]: value}} : request;

const withToken = (request: OutgoingRequest, token: string | null) =>
  withHeader(request, 'Authorization', token && `Bearer ${token}`);

export class ApiService implements IApiService {
  private endpoint?: Endpoint;

  constructor(
    private readonly configService: Pick<IConfigService, 'get'>,
    private readonly identityService: IIdentityService,
  ) {}

  /** Takes over a changed API host. Requests under way finish where they started. */
  async initEndpoint() {
    const {apiHost} = await this.configService.get();
    const endpoint = (request: ApiRequest) => this.send(apiHost, request);
    this.endpoint = endpoint as Endpoint;
    return this.endpoint;
  }

  async getEndpoint() {
    return this.endpoint ?? this.initEndpoint();
  }

  private async send(host: string, request: ApiRequest): Promise<ApiResponse> {
    return this.prepare({...request, host, headers: {Accept: 'application/json'}})
      .then(exchange)
      .catch(this.useRefreshAccessToken)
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
    withToken(request, await this.identityService.getAccessToken());

  private useTenantHeader = async (request: OutgoingRequest) =>
    withHeader(request, 'x-tenant-subdomain', await this.identityService.getTenantSubdomain());

  /** The token may have been taken back before its time: a new one gets a single second try. */
  private useRefreshAccessToken = async (failure: unknown): Promise<ApiResponse> => {
    if (failure instanceof FailedExchange && failure.answer?.status === 401) {
      const token = await this.identityService.refreshAccessToken();
      if (token) {
        return exchange(withToken(failure.request, token));
      }
    }
    throw failure;
  };

  /** The failed exchange ends here: it holds the token, and errors travel into logs and reports. */
  private useErrorValidation = (failure: unknown): never => {
    const {answer, reason} =
      failure instanceof FailedExchange ? failure : {answer: undefined, reason: failure};
    if (!answer?.status) {
      throw reason instanceof ApiError ? reason : new ApiConnectionError(reason);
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
