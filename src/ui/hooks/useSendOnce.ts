import {useCallback, useRef} from 'react';
import type {ApiRequest} from '@/core/api/apiTypes';
import {fetchRetry} from '@/core/api/fetchRetry';
import {leaveUnanswered} from './useApiFetch';

type Options<Data> = {
  /** Looks for what the service has made of a call of that moment. */
  findResult?: (sentAt: number) => Promise<Data | undefined>;
  /** What the user wants, where the request itself is another one each time. */
  wanted?: string;
  signal?: AbortSignal;
};

/**
 * As `useApiFetch`, for calls that create something: once, though its answer is lost, and also when the
 * user presses again after a failure that left everybody in doubt. Gives what was made.
 */
export const useSendOnce = () => {
  /** The last call without an answer: the service may have acted on it. */
  const inDoubt = useRef<{wanted: string; sentAt?: number}>(undefined);
  return useCallback(async <Data>(request: ApiRequest, options: Options<Data> = {}) => {
    const {wanted = JSON.stringify(request)} = options;
    const sentAt = inDoubt.current?.wanted === wanted ? inDoubt.current.sentAt : undefined;
    const result = await fetchRetry<Data>(request, {...options, sentAt});
    inDoubt.current = result.isError ? {wanted, sentAt: result.sentAt} : undefined;
    return result.isError ? leaveUnanswered(result.error) : result.data;
  }, []);
};
