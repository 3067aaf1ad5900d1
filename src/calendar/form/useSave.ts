import {useEffect, useRef, useState} from 'react';
import {getServiceWords} from '@/core/api/apiErrors';
import type {ApiRequest} from '@/core/api/apiTypes';
import {fetchRetry, isTrouble} from '@/core/api/fetchRetry';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {useOffline} from '@/ui/hooks/useOffline';

/** Looks for what the service has made of a call whose answer was lost. */
export type FindResult = () => Promise<object | undefined>;

/**
 * Sends what a form holds. Presses that come until the answer is there send nothing, and who leaves the
 * form wants no further try. After a failure the form is as it was.
 */
export const useSave = (onSaved: () => void) => {
  const {skipInOffline} = useOffline();
  const [isSaving, setIsSaving] = useState(false);
  const isBusy = useRef(false);
  /** Nobody knows what became of this one. */
  const unanswered = useRef<string>(undefined);
  const [form] = useState(() => new AbortController());
  useEffect(() => () => form.abort(), [form]);

  const send = async (request: ApiRequest, findResult?: FindResult) => {
    const {signal} = form;
    const wanted = JSON.stringify(request);
    const mayBeDone = unanswered.current === wanted;
    isBusy.current = true;
    setIsSaving(true);
    const result = await fetchRetry(request, {findResult, mayBeDone, signal});
    isBusy.current = false;
    if (signal.aborted) {
      return;
    }
    setIsSaving(false);
    if (result.isError) {
      unanswered.current = isTrouble(result) ? wanted : undefined;
      showAlert('', getServiceWords(result.data) ?? APP_DEFAULT_ERROR_MESSAGE);
    } else {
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
