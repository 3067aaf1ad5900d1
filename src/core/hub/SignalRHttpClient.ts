import type {HttpClient, HttpRequest, HttpResponse} from '@microsoft/signalr';

export type ISignalRHttpClient = HttpClient & {
  /** Gets the token that the service refuses; the refused request waits for it and fails. */
  onUnauthorizedError: (token?: string) => Promise<unknown>;
};

/**
 * Sends the hub's own requests. The hub library is loaded with the first of them: the app starts
 * faster without it.
 */
export class SignalRHttpClient implements ISignalRHttpClient {
  private client?: HttpClient;
  private unauthorizedHandler?: ISignalRHttpClient['onUnauthorizedError'];

  set onUnauthorizedError(handler: ISignalRHttpClient['onUnauthorizedError']) {
    this.unauthorizedHandler = handler;
  }

  async send(request: HttpRequest): Promise<HttpResponse> {
    const {DefaultHttpClient, NullLogger} = await import('@microsoft/signalr');
    this.client ??= new DefaultHttpClient(NullLogger.instance);
    const response = await this.client.send(request);
    if (response.statusCode === 401) {
      // A handler that fails changes nothing: the refusal already says what is wrong.
      const token = request.headers?.Authorization?.replace('Bearer ', '');
      await this.unauthorizedHandler?.(token).catch(() => undefined);
    }
    return response;
  }

  get(url: string, options?: HttpRequest) {
    return this.send({...options, method: 'GET', url});
  }

  post(url: string, options?: HttpRequest) {
    return this.send({...options, method: 'POST', url});
  }

  delete(url: string, options?: HttpRequest) {
    return this.send({...options, method: 'DELETE', url});
  }

  getCookieString(url: string) {
    return this.client?.getCookieString(url) ?? '';
  }
}
