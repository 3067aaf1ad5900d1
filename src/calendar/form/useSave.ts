import {useEffect, useRef, useState} from 'react';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {timeLimits} from '@/core/api/timeLimits';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {showAlert} from '@/platform/alert';
import {useOffline} from '@/ui/hooks/useOffline';
import {useSendOnce} from '@/ui/hooks/useSendOnce';
import {useTellOwnChange} from '../ownChanges';
import type {Draft} from './draft';

type SaveOptions = {
  /** Of a form whose page can give way to another screen: then `onSaved` comes though the form has gone. */
  draft?: Draft;
  /** Comes after each answer, also when the user has left the form. */
  onAnswered?: () => void;
};

/** Looks for what the service has made of a call whose answer was lost. */
export type FindResult = () => Promise<object | undefined>;

/**
 * Sends what a form holds. Presses that come until the answer is there send nothing. It goes on when the
 * user leaves the form meanwhile: nobody could tell whether the service has it already. `onSaved` is then
 * left out. After a failure the form is as it was.
 */
export const useSave = (onSaved: () => void, {draft, onAnswered}: SaveOptions = {}) => {
  const {skipInOffline} = useOffline();
  const sendOnce = useSendOnce();
  const [isSaving, setIsSaving] = useState(false);
  const tellOwnChange = useTellOwnChange();
  const isBusy = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const send = async (request: ApiRequest, findResult?: FindResult) => {
    isBusy.current = true;
    setIsSaving(true);
    try {
      await sendOnce({...request, timeLimit: timeLimits.message}, {findResult});
      tellOwnChange();
      if (isOpen.current || draft) {
        onSaved();
      }
    } catch (failure) {
      showAlert('', getServiceMessage(failure, APP_DEFAULT_ERROR_MESSAGE));
    }
    onAnswered?.();
    isBusy.current = false;
    setIsSaving(false);
  };

  const save = (request: ApiRequest, findResult?: FindResult) => {
    if (!isBusy.current) {
      skipInOffline(() => void send(request, findResult));
    }
  };
  return {isSaving, save};
};
