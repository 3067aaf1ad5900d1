import {useCallback} from 'react';
import {CallerLeftApiError, SignInRefusedApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';

const isSignedOut = (error: unknown) =>
  error instanceof CallerLeftApiError || error instanceof SignInRefusedApiError;

/** The screen that asked goes away, and says nothing more. */
export const leaveUnanswered = (error: unknown) =>
  isSignedOut(error) ? new Promise<never>(() => undefined) : Promise.reject(error);

/**
 * Sends one request for a screen that needs the answer in place. A failure is thrown as it is, for
 * the screen to report. Only a user who is signed out meanwhile is told so elsewhere, once for all calls.
 */
export const useApiFetch = () =>
  useCallback(
    (data: ApiRequest, signal?: AbortSignal) => apiFetch({data, signal}).catch(leaveUnanswered),
    [],
  );
