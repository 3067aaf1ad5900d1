import {useEffect, useRef, useState} from 'react';
import {getServiceWords} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import {fetchRetry, isTrouble} from '@/core/api/fetchRetry';
import {timeLimits} from '@/core/api/timeLimits';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {authService} from '@/core/services';
import {showAlert} from '@/platform/alert';
import {useOffline} from '@/ui/hooks/useOffline';
import {useTellOwnChange} from '../ownChanges';

/** Looks for what the service has made of a call whose answer was lost. */
export type FindResult = () => Promise<object | undefined>;

/**
 * Sends what a form holds. Presses that come until the answer is there send nothing. It goes on when the
 * user leaves the form meanwhile: nobody could tell whether the service has it already. After a failure the
 * form is as it was.
 */
export const useSave = (onSaved: () => void, onFailed?: () => void) => {
  const {skipInOffline} = useOffline();
  const [isSaving, setIsSaving] = useState(false);
  const tellOwnChange = useTellOwnChange();
  const isBusy = useRef(false);
  /** Nobody knows what became of this one. */
  const unanswered = useRef<string>(undefined);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const send = async (request: ApiRequest, findResult?: FindResult) => {
    const caller = authService.getCaller();
    const wanted = JSON.stringify(request);
    const mayBeDone = unanswered.current === wanted;
    isBusy.current = true;
    setIsSaving(true);
    const result = await fetchRetry(
      {...request, timeLimit: timeLimits.message},
      {findResult, mayBeDone},
    );
    isBusy.current = false;
    setIsSaving(false);
    if (caller !== authService.getCaller()) {
      return;
    }
    if (result.isError) {
      unanswered.current = isTrouble(result) ? wanted : undefined;
      showAlert('', getServiceWords(result.data) ?? APP_DEFAULT_ERROR_MESSAGE);
      onFailed?.();
      return;
    }
    tellOwnChange();
    if (isOpen.current) {
      onSaved();
    }
  };

  const save = (request: ApiRequest, findResult?: FindResult) => {
    if (!isBusy.current) {
      skipInOffline(() => void send(request, findResult));
    }
  };
  return {isSaving, save};
};
