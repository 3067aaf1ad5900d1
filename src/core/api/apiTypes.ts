/** What a request builder returns: one call of the service, before it is sent. */
export type ApiRequest = {
  /** Path under the API host. It may carry a query of its own. */
  url: string;
  /** GET when absent; letter case does not matter. */
  method?: string;
  /** Query parameters. Lists repeat their key; null, absent and empty values are left out. */
  params?: Record<string, unknown>;
  /** The body, sent as JSON. */
  data?: unknown;
  /**
   * In milliseconds. An answer that takes longer counts as none, also when it still comes. Absent for
   * most: see `timeLimits`.
   */
  timeLimit?: number;
  /** The body is large, such as a picture: the call may take as long as it moves. */
  isUpload?: boolean;
  /** The service answers anybody. No token goes along, so the call needn't wait for a new one. */
  isForAnybody?: boolean;
  /** For a call that only seems to ask: its answer must come from the service, not from a cache. */
  cache?: 'no-store';
};

/** How the caller goes along with a call that has been sent. */
export type CallOptions = {
  /** Ends the call, which then counts as not answered. */
  signal?: AbortSignal;
  /** For an upload: the share that has left, from 0 to 1. */
  onProgress?: (share: number) => void;
};

export type ApiResponse<Data = unknown> = {
  status: number;
  data: Data;
  /** When the service answered by its own clock, as HTTP writes it. Not every answer tells. */
  date?: string;
};

// A builder reads only the payload that its own action carries, so the table can't name one type for all.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type RequestBuilder = (...payload: any[]) => ApiRequest;
export type RequestBuilders = Record<string, RequestBuilder>;
