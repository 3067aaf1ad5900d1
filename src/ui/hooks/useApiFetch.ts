import {useCallback} from 'react';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';

/**
 * Sends one request for a screen that needs the answer in place. A failure is thrown as it is, for
 * the screen to report.
 */
export const useApiFetch = () =>
  useCallback((data: ApiRequest, signal?: AbortSignal) => apiFetch({data, signal}), []);
