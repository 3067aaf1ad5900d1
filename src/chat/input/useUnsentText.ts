import {useEffect, useState} from 'react';
import {AppState} from 'react-native';
import {createFakeId} from '@/core/helpers/ids';
import {useAppDispatch} from '@/core/store/hooks';
import {useLatest} from '@/ui/hooks/useLatest';
import {forgetUnsentMessage, type UnsentMessage} from './unsentMessages';

/**
 * The text of the field. One that couldn't be sent comes back as soon as there is room for it, and waits
 * on until it is sent or the user has deleted it.
 */
export const useUnsentText = (
  waiting: UnsentMessage[],
  keep: (text: string, unsentId: number) => void,
) => {
  const dispatch = useAppDispatch();
  const [field, setField] = useState<{text: string; unsentId?: number; unsentText?: string}>({
    text: '',
  });
  const next = waiting.find(({text}) => text);
  if (field.text === '' && next?.text) {
    setField({text: next.text, unsentId: next.id, unsentText: next.text});
  }

  // It did arrive: the chat shows it. What the user has made of it since is a text of its own.
  const isGone = field.unsentId !== undefined && !waiting.some(({id}) => id === field.unsentId);
  useEffect(() => {
    if (isGone) {
      setField(({text, unsentText}) => ({text: text === unsentText ? '' : text}));
    }
  }, [isGone]);

  // A half-written message is kept when its field goes, and as the app goes out of sight, where the system
  // may end it. It stands there again at the next visit.
  const latest = useLatest({field, keep});
  useEffect(() => {
    const keepHalf = () => {
      const {text, unsentId = createFakeId(), unsentText = ''} = latest.current.field;
      if (text !== unsentText) {
        const field = {text, unsentId, unsentText: text};
        latest.current.keep(text, unsentId);
        // The phone can tell of the next step out of sight before this is drawn.
        latest.current.field = field;
        setField(field);
      }
    };
    const subscription = AppState.addEventListener('change', status => {
      // An iPhone's app is swiped away from among the others, where it only counts as inactive.
      if (status !== 'active') {
        keepHalf();
      }
    });
    return () => {
      subscription.remove();
      keepHalf();
    };
  }, [latest]);

  const setText = (text: string) => {
    if (text === '' && field.unsentId !== undefined) {
      dispatch(forgetUnsentMessage(field.unsentId));
    }
    setField(text === '' ? {text} : {...field, text});
  };
  return {text: field.text, setText};
};
