import {appInfo} from '@/platform/appInfo';
import type {ApiRequest, ApiResponse, CallOptions} from './apiTypes';
import {isWebPage} from './isWebPage';
import {sendWithProgress} from './sendWithProgress';
import {timeLimits} from './timeLimits';
import {writeQuery} from './writeQuery';

export type OutgoingRequest = ApiRequest &
  CallOptions & {
    host: string;
    headers: Record<string, string>;
    /** The answer begins. */
    onArrival?: () => void;
  };

/** An exchange without a good answer. `answer` is absent when none came at all. */
export class FailedExchange extends Error {
  constructor(
    readonly request: OutgoingRequest,
    readonly answer?: ApiResponse,
    readonly reason?: unknown,
  ) {
    super(`${request.method ?? 'get'} ${request.url}: ${answer?.status ?? 'no answer'}`);
  }
}

/** The host may have a path of its own, which stays in front. */
const getAddress = ({host, url, params}: OutgoingRequest) => {
  const address = `${host.replace(/\/+$/, '')}/${url.replace(/^\/+/, '')}`;
  const query = writeQuery(params);
  return query ? `${address}${url.includes('?') ? '&' : '?'}${query}` : address;
};

const parse = (body: string): unknown => {
  try {
    return JSON.parse(body);
  } catch {
    // Some answers, the reason of a 403 among them, are plain text.
    return body;
  }
};

/** An iPhone's `fetch` may give up after a minute of silence, and can't be told a time. */
const isTooLongForFetch = ({timeLimit = 0}: ApiRequest) =>
  appInfo.system === 'ios' && timeLimit > timeLimits.call;

const send = (request: OutgoingRequest) => {
  const {method = 'get', data, headers, signal, isUpload, onProgress = () => undefined} = request;
  const hasBody = data !== undefined;
  const outgoing = {
    method: method.toUpperCase(),
    headers: hasBody ? {...headers, 'Content-Type': 'application/json;charset=UTF-8'} : headers,
    body: hasBody ? JSON.stringify(data) : undefined,
    signal,
  };
  return isUpload || isTooLongForFetch(request)
    ? sendWithProgress(getAddress(request), {...outgoing, onProgress})
    : fetch(getAddress(request), {...outgoing, cache: request.cache});
};

/** Sends one request over the network and reads the answer whole. */
export const exchange = async (request: OutgoingRequest): Promise<ApiResponse> => {
  let answer: ApiResponse;
  try {
    const response: Partial<Response> & Pick<Response, 'status' | 'text'> = await send(request);
    request.onArrival?.();
    const date = response.headers?.get('date');
    answer = {status: response.status, data: parse(await response.text()), ...(date && {date})};
  } catch (reason) {
    throw new FailedExchange(request, undefined, reason);
  }
  if (answer.status < 200 || answer.status > 299) {
    throw new FailedExchange(request, answer);
  }
  if (isWebPage(answer.data)) {
    throw new FailedExchange(
      request,
      undefined,
      new Error('A web page came in place of an answer'),
    );
  }
  return answer;
};
