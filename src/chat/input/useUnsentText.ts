import {useEffect, useState} from 'react';
import {useAppDispatch} from '@/core/store/hooks';
import {forgetUnsentMessage, type UnsentMessage} from './unsentMessages';

/**
 * The text of the field. One that couldn't be sent comes back as soon as there is room for it, and waits
 * on until it is sent or the user has deleted it.
 */
export const useUnsentText = (waiting: UnsentMessage[]) => {
  const dispatch = useAppDispatch();
  const [field, setField] = useState<{text: string; unsentId?: number}>({text: ''});
  const next = waiting.find(({text}) => text);
  if (field.text === '' && next?.text) {
    setField({text: next.text, unsentId: next.id});
  }

  // It did arrive: the chat shows it.
  const isGone = field.unsentId !== undefined && !waiting.some(({id}) => id === field.unsentId);
  useEffect(() => {
    if (isGone) {
      setField({text: ''});
    }
  }, [isGone]);

  const setText = (text: string) => {
    if (text === '' && field.unsentId !== undefined) {
      dispatch(forgetUnsentMessage(field.unsentId));
    }
    setField({text, unsentId: text === '' ? undefined : field.unsentId});
  };
  return {text: field.text, setText};
};
