import {type Action, createAction} from '@reduxjs/toolkit';
import type {ApiResponse} from '@/core/api/apiTypes';

/** The payload of a "_SUCCESS" action: what was asked, and the service's answer. */
export type RequestResult<Request = undefined, Data = unknown> = {
  request: Request;
  response: ApiResponse<Data>;
};

/** The payload of a "_FAILED" action. `response` is missing when the error carries none. */
export type RequestFailure<Request = undefined> = {
  request: Request;
  response?: {status?: number; isNetworkError: boolean; data?: unknown};
  error: Error;
};

/**
 * The three actions of one call to the service. Putting `request` sends the call whose builder is
 * named after it; the answer comes back as `success` or `failed`.
 */
export const createRequestActions = <
  Request = undefined,
  Data = unknown,
  Name extends string = string,
>(
  name: Name,
) => ({
  request: createAction<Request>(`${name}_REQUEST`),
  success: createAction<RequestResult<Request, Data>>(`${name}_SUCCESS`),
  failed: createAction<RequestFailure<Request>>(`${name}_FAILED`),
});

const sessionReads = new Set<string>();

/** Whether the answer belongs to the session that is open when it is asked for, and to no later one. */
export const isSessionRead = ({type}: Action<string>) => sessionReads.has(type);

/** The actions of a call that fills the open session. */
export const createSessionReadActions: typeof createRequestActions = name => {
  const actions = createRequestActions(name);
  sessionReads.add(actions.request.type);
  return actions as never;
};

const renewedReads = new Set<string>();

/** Whether the answer is out of date as soon as the same is asked anew. */
export const isRenewedRead = ({type}: Action<string>) => renewedReads.has(type);

/**
 * The actions of a call that is asked again after each change, such as that of a count. It can belong to
 * the open session besides.
 */
export const createRenewedReadActions = <Request = undefined, Data = unknown>(
  name: string,
  create: typeof createRequestActions = createRequestActions,
) => {
  const actions = create<Request, Data>(name);
  renewedReads.add(actions.request.type);
  return actions;
};
